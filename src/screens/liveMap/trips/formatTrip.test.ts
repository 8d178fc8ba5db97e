import {formatTripDuration} from './formatTrip'

test.each([
  ['2026-09-04T13:05:00Z', '1 hr 5 mins'],
  // Before the trip began: the last report of a parked vehicle.
  ['2026-09-04T03:00:00Z', '0 mins'],
  [undefined, ''],
])('a trip that began at noon and is told of until %s took %s', (endedAt, told) => {
  expect(formatTripDuration('2026-09-04T12:00:00Z', endedAt)).toBe(told)
})
