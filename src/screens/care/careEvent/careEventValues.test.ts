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

test('a changed plan is sent field by field, and an emptied one is taken away', () => {
  const planned = {...toPlanned({event, odometer: 0, units: metric}), notes: ''}
  expect([planned.dueMiles, planned.notifyMiles]).toEqual([8047, 7242])
  expect(toPatch(fromPlanned(planned, 'a', metric))).toEqual([
    ['add', '/displayName', 'Oil change'],
    ['add', '/serviceCenter', 'Garage'],
    ['add', '/dueMiles', expect.closeTo(5000.17, 2)],
    ['add', '/dueDate', event.dueDate],
    ['add', '/notifyMiles', expect.closeTo(4499.97, 2)],
    ['add', '/notifyDate', event.notifyDate],
    ['remove', '/notes', ''],
    ['add', '/vehicleId', 'a'],
    ['add', '/status', 'pending'],
    ['add', '/origin', 'manual'],
  ])
})

test('what was done is sent field by field, with a cost of nothing and without notes that nobody wrote', () => {
  const {notes: _, ...unnoted} = event
  const done = toDone({event: unnoted, odometer: 5100, units: imperial})
  const completedAt = '2024-03-02T12:00:00.000Z'
  expect(toPatch(fromDone({...done, completedAt}, imperial))).toEqual([
    ['add', '/status', 'completed'],
    ['add', '/completedAt', completedAt],
    ['add', '/pricePaid', 0],
    ['add', '/serviceCenter', 'Garage'],
    ['add', '/odometer', 5100],
    ['add', '/displayName', 'Oil change'],
    ['remove', '/notes', undefined],
    ['add', '/origin', 'manual'],
  ])
})

test('a new plan begins with the present reading, and leaves out what was never written', () => {
  const planned = toPlanned({event: undefined, odometer: 12345, units: metric})
  expect([planned.dueMiles, planned.notifyMiles]).toEqual([19867, 19867])
  expect(planned.dueDate).toBe(planned.notifyDate)
  expect(plannedSchema.isValidSync(planned)).toBe(false)
  const written = {...planned, displayName: 'Oil change', serviceCenter: 'Garage'}
  expect(plannedSchema.isValidSync(written)).toBe(true)
  expect(plannedSchema.isValidSync({...written, dueMiles: ''})).toBe(false)
  const {payload} = createCareEvent({vehicleId: 'a', values: fromPlanned(written, 'a', metric)})
  expect(JSON.parse(JSON.stringify(payload!.request.data))).not.toHaveProperty('notes')
})

test.each([
  ['a reading of its own', {odometer: 5200, pricePaid: 45.99}, 6000, 5200, 4599],
  ['only that of the vehicle', {}, 6000, 6000, 0],
  ['none at all', {}, undefined, '', 0],
])('the completion of an event with %s', (_, known, odometer, reading, cents) => {
  const done = toDone({event: {...event, ...known}, odometer, units: imperial})
  expect([done.odometer, done.cents]).toEqual([reading, cents])
  expect(doneSchema.isValidSync(done)).toBe(reading !== '')
  expect(fromDone(done, imperial).pricePaid).toBe(cents / 100)
})
