/*
 * Sends reminder leads on the whole round trip: writeLead makes the service's members,
 * shapeVehicle turns them into the application's, and readLead and formatLead read them back.
 */
import {formatLead, leadChoices, readLead, writeLead} from './reminderLead'
import {shapeVehicle} from './shapeVehicle'
import type {RenewalDocument} from './vehicleDocument'

const store = (lead: Pick<RenewalDocument, 'active' | 'lead_value' | 'lead_period'>) => {
  const renewal = {name: 'Plates', set_at: '2024-03-01', event_at: '2025-03-01', ...lead}
  return shapeVehicle({_id: 'a', reminders: {'00ff': renewal}}).renewals['00ff']
}

test('every choice comes back from the service as it was chosen', () => {
  expect(leadChoices.map(lead => formatLead(readLead(store(writeLead(lead)))))).toEqual([
    'None',
    '1 day before',
    '1 week before',
    '2 weeks before',
    '1 month before',
  ])
})

test.each([
  ['turned off, whatever time it names', {active: false, lead_value: 1, lead_period: 'week'}],
  ['turned off as it is sent', writeLead(null)],
] as const)('a reminder that is %s reads "None"', (_, lead) => {
  expect(readLead(store(lead))).toBeNull()
})

test.each([
  [
    'that cannot be chosen here',
    '3 days before',
    {active: true, lead_value: 3, lead_period: 'day'},
  ],
  ['of a reminder that is off', 'None', {active: false, lead_value: 2, lead_period: 'month'}],
] as const)('a time %s goes back unchanged', (_, told, lead) => {
  // Saving without a new choice must not alter the record, even when its time is not among the
  // choices or the reminder is off.
  const before = store(lead)
  expect(formatLead(readLead(before))).toBe(told)
  expect(writeLead(readLead(before), before)).toEqual(lead)
})

test('a reminder is on unless the service says otherwise', () => {
  // The active member is missing here, which shapeVehicle has to turn into a reminder that is on.
  expect(formatLead(readLead(store({lead_value: 2, lead_period: 'week'})))).toBe('2 weeks before')
})

test('a reminder that is turned off forgets its time', () => {
  const before = store({active: true, lead_value: 2, lead_period: 'month'})
  // The record was on, so its 2 months are dropped and the defaults, 1 and week, are written.
  expect(writeLead(null, before)).toEqual({active: false, lead_value: 1, lead_period: 'week'})
})

test('without a record there is no reminder', () => {
  expect(readLead(undefined)).toBeNull()
})
