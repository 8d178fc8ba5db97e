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

test('a changed plan is sent field by field: an emptied one is taken away, an untouched distance is what it was', () => {
  const known = {event, odometer: 0, units: metric}
  const planned = toPlanned(known)
  expect([planned.dueMiles, planned.notifyMiles]).toEqual([8047, 7242])
  expect(toPatch(fromPlanned({...planned, notifyMiles: 7000, notes: ''}, 'a', known))).toEqual([
    ['add', '/displayName', 'Oil change'],
    ['add', '/serviceCenter', 'Garage'],
    ['add', '/dueMiles', 5000],
    ['add', '/dueDate', event.dueDate],
    ['add', '/notifyMiles', expect.closeTo(4349.6, 2)],
    ['add', '/notifyDate', event.notifyDate],
    ['remove', '/notes', ''],
    ['add', '/vehicleId', 'a'],
    ['add', '/status', 'pending'],
    ['add', '/origin', 'manual'],
  ])
})

test('what was done is sent field by field, with a cost of nothing and without notes that nobody wrote', () => {
  const {notes: _, ...unnoted} = event
  const known = {event: unnoted, odometer: 5100.4, units: imperial}
  const done = toDone(known)
  expect(done.odometer).toBe(5100)
  const completedAt = '2024-03-02T12:00:00.000Z'
  expect(toPatch(fromDone({...done, completedAt}, known))).toEqual([
    ['add', '/status', 'completed'],
    ['add', '/completedAt', completedAt],
    ['add', '/pricePaid', 0],
    ['add', '/serviceCenter', 'Garage'],
    ['add', '/odometer', 5100.4],
    ['add', '/displayName', 'Oil change'],
    ['remove', '/notes', undefined],
    ['add', '/origin', 'manual'],
  ])
})

test('a new plan begins with the present reading, and leaves out what was never written', () => {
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

test.each([
  ['a reading of its own', {odometer: 5200, pricePaid: 45.994}, 6000, 5200, 4599],
  ['only that of the vehicle', {}, 6000, 6000, 0],
  ['none at all', {}, undefined, '', 0],
])('the completion of an event with %s', (_, changes, odometer, reading, cents) => {
  const known = {event: {...event, ...changes}, odometer, units: imperial}
  const done = toDone(known)
  expect([done.odometer, done.cents]).toEqual([reading, cents])
  expect(doneSchema.isValidSync(done)).toBe(reading !== '')
  expect(fromDone(done, known).pricePaid).toBe(known.event.pricePaid ?? 0)
  expect(fromDone({...done, cents: 1250}, known).pricePaid).toBe(12.5)
})
