import {pluralizeByCount} from '@/platform/text/pluralizeByCount'
import {
  formatDistance,
  formatFuel,
  formatFuelEconomy,
  formatSpeed,
} from '@/state/preferredUnits/formatFigures'
import type {PreferredUnits} from '@/state/preferredUnits/preferredUnits'
import {round} from '@/state/preferredUnits/round'
import type {Trip} from '@/state/trips/trip'

import {formatHoursAndMinutes} from '../formatTrip'

interface TripCard {
  title: string
  rows: readonly {label: string; figure: string}[]
}

/** The figures of a trip, grouped in cards. Unknown figures and empty cards are left out. */
export function toTripCards(
  trip: Trip,
  latestMph: number | undefined,
  units: PreferredUnits,
): TripCard[] {
  const {summary} = trip
  const formatIfKnown = <Value>(
    value: Value | null | undefined,
    toFigure: (value: Value) => string,
  ) => (value === null || value === undefined ? undefined : toFigure(value))
  const speed = (mph: number | null | undefined) =>
    formatIfKnown(mph, value => formatSpeed(value, units))
  const times = (count: number | null | undefined, events: readonly unknown[] | undefined) =>
    formatIfKnown(count ?? events?.length, value => `${value} ${pluralizeByCount(value)('time')}`)

  const cards: Record<string, Record<string, string | undefined>> = {
    Drive: {
      Distance: formatIfKnown(trip.tripDistance, miles => formatDistance(miles, units, 'miles')),
      Time: formatHoursAndMinutes(trip.tripTime ?? 0),
      Idle: formatIfKnown(trip.totalIdlingTime, seconds => formatHoursAndMinutes(seconds)),
      Efficiency: formatIfKnown(trip.efficiency, percent => `${round(1, percent)}%`),
    },
    Speed: {
      'Last Moving Speed': trip.inProgress ? speed(latestMph) : undefined,
      'Max Speed': speed(summary?.maxSpeed?.value ?? trip.maxSpeed),
      'Avg. Moving Speed': speed(trip.averageMovingSpeed),
      'Avg. Overall Speed': speed(trip.averageOverallSpeed),
    },
    Fuel: {
      'Fuel Used': formatIfKnown(trip.fuelConsumed, gallons => formatFuel(gallons, units)),
      'Fuel Economy': formatIfKnown(trip.fuelEconomy, mpg => formatFuelEconomy(mpg, units)),
    },
    Habits: {
      'Hard Braking': times(trip.hardBrakingCounts, summary?.hardBrakingEvents),
      'Rapid Acceleration': times(trip.hardAccelerationCounts, summary?.hardAccelerationEvents),
      Idle: times(trip.idleCounts, summary?.idleEvents),
    },
  }
  return Object.entries(cards)
    .map(([title, figures]) => ({
      title,
      rows: Object.entries(figures).flatMap(([label, figure]) => (figure ? [{label, figure}] : [])),
    }))
    .filter(({rows}) => rows.length > 0)
}
