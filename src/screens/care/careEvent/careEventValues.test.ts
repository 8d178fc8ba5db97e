import {
  type CareEventRecord,
  type CareEventValues,
  createCareEvent,
  updateCareEvent,
} from '@/state/careEvents/actions'
import {createPreferredUnits} from '@/state/preferredUnits/preferredUnits'

import {
  doneSchema,
  fromDone,
  fromPlanned,
  plannedSchema,
  toDone,
  toPlanned,
} from './careEventValues'

const imperial = createPreferredUnits('imperial')
const metric = createPreferredUnits('metric')

const event: CareEventRecord = {
  _id: '1',
  vehicleId: 'a',
  status: 'overdue',
  displayName: 'Oil change',
  serviceCenter: 'Garage',
  dueMiles: 5000,
  dueDate: '2024-03-01T12:00:00.000Z',
  notifyMiles: 4500,
  notifyDate: '2024-02-01T12:00:00.000Z',
  notes: 'Cold start',
}

const toPatch = (values: CareEventValues) =>
  updateCareEvent({vehicleId: 'a', careEventId: '1', values}).payload!.request.data.map(
    ({op, path, value}) => [op, path, value],
  )

test('of a changed plan only the changes are sent: others may have written the rest meanwhile', () => {
  const known = {event, odometer: 0, units: metric}
  const planned = toPlanned(known)
  expect([planned.dueMiles, planned.notifyMiles]).toEqual([8047, 7242])
  expect(toPatch(fromPlanned({...planned, notifyMiles: 7000, notes: ''}, 'a', known))).toEqual([
    ['add', '/notifyMiles', expect.closeTo(4349.6, 2)],
    ['remove', '/notes', ''],
    ['add', '/status', 'pending'],
    ['add', '/origin', 'manual'],
  ])
})

test('a completed event is sent only the values that it does not have yet, also a cost of 0', () => {
  const {notes: _, ...unnoted} = event
  const known = {event: unnoted, odometer: 5100.4, units: imperial}
  const done = toDone(known)
  expect(done.odometer).toBe(5100)
  const completedAt = '2024-03-02T12:00:00.000Z'
  expect(toPatch(fromDone({...done, completedAt}, known))).toEqual([
    ['add', '/completedAt', completedAt],
    ['add', '/pricePaid', 0],
    ['add', '/odometer', 5100.4],
    ['add', '/status', 'completed'],
    ['add', '/origin', 'manual'],
  ])
})

test('a new plan begins with the present odometer reading, and leaves out fields that were never filled in', () => {
  const known = {event: undefined, odometer: 12345, units: metric}
  const planned = toPlanned(known)
  expect([planned.dueMiles, planned.notifyMiles]).toEqual([19867, 19867])
  expect(planned.dueDate).toBe(planned.notifyDate)
  expect(plannedSchema.isValidSync(planned)).toBe(false)
  const written = {...planned, displayName: 'Oil change', serviceCenter: 'Garage'}
  expect(plannedSchema.isValidSync(written)).toBe(true)
  expect(plannedSchema.isValidSync({...written, dueMiles: ''})).toBe(false)
  const {payload} = createCareEvent({vehicleId: 'a', values: fromPlanned(written, 'a', known)})
  expect(JSON.parse(JSON.stringify(payload!.request.data))).not.toHaveProperty('notes')
})

const lastTime = '2023-03-02T12:00:00.000Z'

test.each([
  ['a reading of its own', {odometer: 5200, pricePaid: 45.994}, 6000, 5200, 4599, undefined],
  ['only that of the vehicle', {}, 6000, 6000, 0, 0],
  ['none at all', {}, undefined, '', 0, 0],
  [
    'those of the last time',
    {completedAt: lastTime, odometer: 5200, pricePaid: 9},
    6000,
    6000,
    0,
    0,
  ],
])('the completion of an event with %s', (_, changes, odometer, reading, cents, paid) => {
  const known = {event: {...event, ...changes}, odometer, units: imperial}
  const done = toDone(known)
  expect([done.odometer, done.cents]).toEqual([reading, cents])
  expect(done.completedAt).not.toBe(lastTime)
  expect(doneSchema.isValidSync(done)).toBe(reading !== '')
  expect(fromDone(done, known).pricePaid).toBe(paid)
  expect(fromDone({...done, cents: 1250}, known).pricePaid).toBe(12.5)
})
