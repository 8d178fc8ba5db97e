import {createPreferredUnits} from '@/state/preferredUnits/preferredUnits'
import type {TripLegStats} from '@/state/tripLegStats/reducer'

import {setTimeZone} from '../../../../test/setTimeZone'
import {formatRange, toStatsRange} from './statsRange'
import {type AverageType, formatTime, toStatsCards} from './toStatsCards'

beforeEach(() => jest.useFakeTimers({now: new Date('2026-09-06T03:00:00Z')}))
afterEach(() => {
  setTimeZone()
  jest.useRealTimers()
})

test.each([
  ['a week', {days: 7}, '2026-08-29T05:00:00.000Z', '2026-09-06T04:59:59.999Z', 7],
  [
    'one day',
    {startDate: '2026-03-01', endDate: '2026-03-01'},
    '2026-03-01T05:00:00.000Z',
    '2026-03-02T04:59:59.999Z',
    1,
  ],
  [
    'days picked in the wrong order',
    {startDate: '2026-03-15', endDate: '2026-03-01'},
    '2026-03-01T05:00:00.000Z',
    '2026-03-16T04:59:59.999Z',
    15,
  ],
])('%s is counted by the clock at the vehicle', (_, range, startDate, endDate, days) => {
  expect(toStatsRange(range, '-0500')).toEqual({startDate, endDate, days})
})

test.each([
  {phone: 'Chicago, where the vehicle is', zone: 'America/Chicago', hour: 6},
  {phone: 'Berlin', zone: 'Europe/Berlin', hour: 5},
])('December ends by the clocks of winter, if the phone knows them: $phone', ({zone, hour}) => {
  setTimeZone(zone)
  const days = {startDate: '2025-12-01', endDate: '2025-12-31'}
  expect(toStatsRange(days, '-0500')).toEqual({
    startDate: `2025-12-01T0${hour}:00:00.000Z`,
    endDate: `2026-01-01T0${hour - 1}:59:59.999Z`,
    days: 31,
  })
})

test('a range is named forwards, whichever day was picked first', () => {
  const range = {startDate: '2026-03-15', endDate: '2026-03-01'}
  expect(formatRange(range)).toBe('3/1/2026 to 3/15/2026')
})

test.each([
  [33.3, '33 seconds'],
  [59.6, '1 minute'],
  [600, '10 minutes'],
  [3600 + 9 * 60, '1 hour'],
  [5400, '1.5 hours'],
  [3600 + 58 * 60, '2.0 hours'],
  [3599.6, '1 hour'],
])('%d seconds are %s', (seconds, figures) => {
  const {value, unit} = formatTime(seconds)
  expect(`${value} ${unit}`).toBe(figures)
})

const stats: TripLegStats = {
  count: 4,
  totalDistance: 100,
  totalTripTime: 4 * 3600,
  totalIdlingTime: 2 * 3600,
  totalFuelUsed: 4,
  maxSpeed: 61,
  totalHardAccelerationCounts: 1,
  totalHardBrakingCounts: 0,
}

/** The text of each row: "total / average", or its only figure. */
function readFigures(
  changes: TripLegStats,
  by: AverageType,
  days: number,
  units = createPreferredUnits(),
) {
  const cards = toStatsCards({...stats, ...changes}, {by, days}, units)
  return Object.fromEntries(
    cards
      .flatMap(({rows}) => rows)
      .map(row => {
        if ('figure' in row) return [row.label, row.figure]
        const figures = [row.total, row.average].map(
          figure => figure && `${figure.value} ${figure.unit}`,
        )
        return [row.label, figures.join(' / ')]
      }),
  )
}

test.each<[AverageType, number, string]>([
  ['Trip', 30, '100 miles / 25 miles'],
  ['Day', 30, '100 miles / 3 miles'],
  ['Week', 30, '100 miles / 23 miles'],
  ['Week', 7, '100 miles / 100 miles'],
])('an average by %s of %d days', (by, days, distance) => {
  expect(readFigures({}, by, days).Distance).toBe(distance)
})

test('average speeds are shown for the time of driving and for the whole trips, in the units of the user', () => {
  expect(readFigures({}, 'Trip', 30)).toMatchObject({
    'Moving Speed': ' / 50 mph',
    'Overall Speed': ' / 25 mph',
    'Max Speed': '61 mph',
    'Fuel Economy': '25 mpg',
    'Rapid Acceleration': '1 event / 0.25 events',
  })
  expect(readFigures({}, 'Trip', 30, createPreferredUnits('metric', 'l100km'))).toMatchObject({
    Distance: '161 kilometers / 40 kilometers',
    'Fuel Used': '15.14 liters / 3.79 liters',
    'Fuel Economy': '9.4 l/100km',
  })
})

test('an average without a divisor is not shown', () => {
  const figures = readFigures(
    {count: 0, totalTripTime: 0, totalIdlingTime: 0, totalFuelUsed: 0},
    'Trip',
    30,
  )
  expect(figures).not.toHaveProperty('Fuel Used')
  expect(figures).toMatchObject({Distance: '100 miles / 0 miles', 'Moving Speed': ' / 0 mph'})
})
