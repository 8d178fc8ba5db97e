/*
 * Checks rounding, conversion and labels for three fixed preferences: imperial with mpg by
 * default, metric with l/100km, and metric with km/l.
 */
import {createPreferredUnits} from './preferredUnits'
import {round} from './round'

// A half goes towards positive infinity, as with `Math.round`: -2.5 gives -2. The last two values
// have an exponent in their text, '1e-7' and '1e+21', which `shift` has to split off.
test.each([
  [2, 1.005, 1.01],
  [1, 1.15, 1.2],
  [0, 2.5, 3],
  [0, -2.5, -2],
  [2, -1.005, -1],
  [2, 0.0000001, 0],
  [0, 1e21, 1e21],
])('rounded to %d places, %d is %d', (places, value, expected) => {
  expect(round(places, value)).toBe(expected)
  expect(round(places)(value)).toBe(expected)
})

const imperial = createPreferredUnits()
const metric = createPreferredUnits('metric', 'l100km')
const perLiter = createPreferredUnits('metric', 'kml')

// At 2 mpg and below, negative values included, the l/100km figure is fixed at 80; zero
// consumption gives 120 instead of a division by zero.
test.each([
  ['miles', imperial.toPreferredDistance(12), 12],
  ['miles in kilometres', metric.toPreferredDistance(1), 1.6093439987125],
  ['kilometres in miles', metric.fromPreferredDistance(1.6093439987125), 1],
  ['gallons in litres', metric.toPreferredVolume(2), 7.57082356],
  ['litres in gallons', metric.fromPreferredVolume(7.57082356), 2],
  ['mpg in km/l', perLiter.toPreferredFuelEconomy(10), 4.251437075],
  ['km/l in mpg', perLiter.fromPreferredFuelEconomy(4.251437075), 10],
  ['mpg in l/100km', metric.toPreferredFuelEconomy(2.5), 94.0858],
  ['hardly any mpg', metric.toPreferredFuelEconomy(2), 80],
  ['a negative economy', metric.toPreferredFuelEconomy(-3), 80],
  ['l/100km in mpg', metric.fromPreferredFuelEconomy(8), 29.4018],
  ['no consumption at all', metric.fromPreferredFuelEconomy(0), 120],
])('converts %s', (_what, actual, expected) => {
  expect(actual).toBeCloseTo(expected, 4)
})

test.each([
  ['miles', 'miles', 'kilometers'],
  ['MPH', 'MPH', 'KM/H'],
  ['mph/s', 'mph/s', 'kph/s'],
  ['MPG', 'MPG', 'L/100km'],
  ['event', 'event', 'event'],
])('labels %s', (label, expectedImperial, expectedMetric) => {
  expect(imperial.toPreferredUnit(label)).toBe(expectedImperial)
  expect(metric.toPreferredUnit(label)).toBe(expectedMetric)
})

// Imperial has no label of its own for 'MPG', so the lookup goes on to 'kml'.
test('fuel economy has a unit of its own', () => {
  expect(createPreferredUnits('imperial', 'kml').toPreferredUnit('MPG')).toBe('km/L')
})
