import {milesBetween} from '../city/roads'
import {findDrivingEvents, findFastest, isOverLimit} from './drivingEvents'
import {describeTrip} from './summary'
import type {TripRecord} from './TripRecord'

const sum = (values: number[]) => values.reduce((total, value) => total + value, 0)
const round = (value: number) => Number(value.toFixed(2))

const milesOverLimit = ({points}: TripRecord) =>
  sum(
    points.map((point, index) => {
      const before = points[index - 1]
      return before && isOverLimit(before) ? milesBetween(before, point) : 0
    }),
  )

/** Totals over several trips; an empty record when there are none. */
export function aggregateTrips(trips: TripRecord[]) {
  if (trips.length === 0) return {}
  const described = trips.map(trip => describeTrip(trip, () => ({})))
  return {
    count: trips.length,
    TotalDistance: round(sum(trips.map(trip => trip.miles))),
    TotalTripTime: sum(described.map(trip => trip.tripTime)),
    TotalIdlingTime: sum(described.map(trip => trip.totalIdlingTime)),
    TotalFuelUsed: round(sum(described.map(trip => trip.fuelConsumed ?? 0))),
    MaxSpeed: Math.max(...trips.map(trip => findFastest(trip.points)?.value ?? 0)),
    TotalHardAccelerationCounts: sum(described.map(trip => trip.hardAccelerationCounts)),
    TotalHardBrakingCounts: sum(described.map(trip => trip.hardBrakingCounts)),
    TotalOverSpeedCounts: sum(trips.map(trip => findDrivingEvents(trip.points).overSpeedCounts)),
    TotalOverSpeedMiles: round(sum(trips.map(milesOverLimit))),
  }
}
