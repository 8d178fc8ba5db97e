import {pluralizeByCount} from '@/platform/text/pluralizeByCount'
import {formatFuelEconomy, formatSpeed} from '@/state/preferredUnits/formatFigures'
import type {PreferredUnits} from '@/state/preferredUnits/preferredUnits'
import {round} from '@/state/preferredUnits/round'
import {STATS_AVERAGE_TYPES} from '@/state/tripLegStats/actions'
import type {TripLegStats} from '@/state/tripLegStats/reducer'

interface Figure {
  value: string
  unit: string
}

export type StatsCardRow = {label: string} & (
  | {total?: Figure; average: Figure}
  /** For rows without a total and an average. */
  | {figure: string}
)

interface StatsCard {
  title: string
  hasTotals: boolean
  rows: readonly StatsCardRow[]
}

export type AverageType = (typeof STATS_AVERAGE_TYPES)[keyof typeof STATS_AVERAGE_TYPES]

interface Averages {
  by: AverageType
  /** The number of days in the selected range. */
  days: number
}

export function toStatsCards(
  stats: TripLegStats,
  averages: Averages,
  units: PreferredUnits,
): StatsCard[] {
  const {toPreferredDistance, toPreferredUnit, toPreferredVolume} = units
  const {count = 0, totalDistance = 0, totalTripTime = 0, totalIdlingTime = 0} = stats
  const {totalFuelUsed = 0, maxSpeed = 0} = stats
  const {totalHardAccelerationCounts = 0, totalHardBrakingCounts = 0} = stats

  const withUnit = (value: number, word: string): Figure => ({
    value: String(value),
    unit: toPreferredUnit(pluralizeByCount(value)(word)),
  })
  const formatMiles = (miles: number) => withUnit(round(0, toPreferredDistance(miles)), 'mile')
  const formatGallons = (gallons: number) =>
    withUnit(round(2, toPreferredVolume(gallons)), 'gallon')
  const formatEvents = (events: number) => withUnit(round(2, events), 'event')
  const formatAverageSpeed = (miles: number, seconds: number): Figure => {
    const [value = '', unit = ''] = formatSpeed(divide(miles, seconds / 3600), units).split(' ')
    return {value, unit}
  }

  const divisor = divisorOf(averages, count)
  const row = (label: string, total: number, toFigure: (amount: number) => Figure) => ({
    label,
    total: toFigure(total),
    average: toFigure(divide(total, divisor)),
  })

  return [
    {
      title: `Driving: ${count} ${pluralizeByCount(count)('Trip')}`,
      hasTotals: true,
      rows: [
        row('Distance', totalDistance, formatMiles),
        row('Travel Time', totalTripTime, formatTime),
        row('Idle Time', totalIdlingTime, formatTime),
      ],
    },
    ...(totalFuelUsed > 0
      ? [
          {
            title: 'Fuel',
            hasTotals: true,
            rows: [
              row('Fuel Used', totalFuelUsed, formatGallons),
              {
                label: 'Fuel Economy',
                figure: formatFuelEconomy(totalDistance / totalFuelUsed, units),
              },
            ],
          },
        ]
      : []),
    {
      title: 'Speed',
      hasTotals: false,
      rows: [
        {
          label: 'Moving Speed',
          average: formatAverageSpeed(totalDistance, totalTripTime - totalIdlingTime),
        },
        {label: 'Overall Speed', average: formatAverageSpeed(totalDistance, totalTripTime)},
        {label: 'Max Speed', figure: formatSpeed(maxSpeed, units)},
      ],
    },
    {
      title: 'Habits',
      hasTotals: true,
      rows: [
        row('Rapid Acceleration', totalHardAccelerationCounts, formatEvents),
        row('Hard Braking', totalHardBrakingCounts, formatEvents),
      ],
    },
  ]
}

const divide = (total: number, by: number) => (by > 0 ? total / by : 0)

function divisorOf({by, days}: Averages, count: number) {
  if (by === STATS_AVERAGE_TYPES.trip) return count
  return by === STATS_AVERAGE_TYPES.day ? days : Math.max(1, days / 7)
}

/** There is only room for one unit: tenths of hours, or whole hours if few minutes remain. */
export function formatTime(seconds: number): Figure {
  const whole = Math.round(seconds)
  const hours = Math.floor(whole / 3600)
  const minutes = Math.floor((whole % 3600) / 60)
  const withUnit = (value: string | number, word: string): Figure => ({
    value: String(value),
    unit: pluralizeByCount(Number(value))(word),
  })
  if (hours > 0) return withUnit(minutes < 10 ? hours : (hours + minutes / 60).toFixed(1), 'hour')
  return minutes > 0 ? withUnit(minutes, 'minute') : withUnit(whole, 'second')
}
