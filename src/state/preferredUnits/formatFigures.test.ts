/*
 * Checks the formatted texts in both unit systems, and an odometer under an Arabic default locale.
 */
import {formatDistance, formatOdometer, formatSpeed} from './formatFigures'
import {createPreferredUnits} from './preferredUnits'

test.each([
  ['imperial', '7 mi', '7 miles', '60 MPH'],
  ['metric', '11.3 km', '11.3 kilometers', '97 KM/H'],
] as const)('figures in %s units', (system, distance, longDistance, speed) => {
  const units = createPreferredUnits(system)
  expect(formatDistance(7, units)).toBe(distance)
  expect(formatDistance(7, units, 'miles')).toBe(longDistance)
  // 60.3 mph is about 97.04 km/h, shown as 97.
  expect(formatSpeed(60.3, units, 'MPH')).toBe(speed)
})

test('a phone in Arabic groups the digits of an odometer, but writes none of its own', () => {
  const write = Number.prototype.toLocaleString
  // `formatWholeDistance` passes no locale, so this default parameter stands in for the phone's;
  // the `latn` option has to keep the digits.
  jest.spyOn(Number.prototype, 'toLocaleString').mockImplementation(function (
    this: number,
    locale = 'ar-EG',
    options,
  ) {
    return write.call(this, locale, options)
  })
  expect(formatOdometer(12_345, createPreferredUnits('imperial'))).toBe('12,345 miles')
})
