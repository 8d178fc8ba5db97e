import {formatOdometer} from '@/state/preferredUnits/formatFigures'
import type {PreferredUnits} from '@/state/preferredUnits/preferredUnits'
import type {Trip} from '@/state/trips/trip'
import type {VehicleOdometer} from '@/state/vehicles/vehicle'

/** The odometer readings at both ends of a trip. Most devices count from the day when they were plugged in; the
 * vehicle knows the reading before that. */
export function readOdometer(
  {start, tripDistance}: Pick<Trip, 'start' | 'tripDistance'>,
  {isTrueVehicleOdometer, odometerOffset = 0}: VehicleOdometer = {},
  units: PreferredUnits,
) {
  if (start.odometer === undefined) return undefined
  const isCounted = start.odometer !== 0 && !isTrueVehicleOdometer
  const miles = start.odometer + (isCounted ? odometerOffset : 0)
  return {
    start: formatOdometer(miles, units, 'mi'),
    end: formatOdometer(miles + (tripDistance ?? 0), units, 'mi'),
  }
}
