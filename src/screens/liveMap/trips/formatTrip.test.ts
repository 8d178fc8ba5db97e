import {formatTripDuration} from './formatTrip'

test.each([
  // As many minutes as its details tell, which leave out the seconds.
  ['2026-09-04T13:05:40Z', '1 hr 5 mins'],
  // Before the trip began: the last report of a parked vehicle.
  ['2026-09-04T03:00:00Z', '0 mins'],
  [undefined, ''],
])('a trip that began at noon and is told of until %s took %s', (endedAt, told) => {
  expect(formatTripDuration('2026-09-04T12:00:00Z', endedAt)).toBe(told)
})
