import {formatDistance, formatSpeed} from './formatFigures'
import {createPreferredUnits} from './preferredUnits'

test.each([
  ['imperial', '7 mi', '7 miles', '60 MPH'],
  ['metric', '11.3 km', '11.3 kilometers', '97 KM/H'],
] as const)('figures in %s units', (system, distance, longDistance, speed) => {
  const units = createPreferredUnits(system)
  expect(formatDistance(7, units)).toBe(distance)
  expect(formatDistance(7, units, 'miles')).toBe(longDistance)
  expect(formatSpeed(60.3, units, 'MPH')).toBe(speed)
})
