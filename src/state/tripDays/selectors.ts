import type {RootState} from '../rootReducer'
import {getVehicleByVehicleId} from '../vehicles/selectors'
import {isMonthHeader} from './tripRows'

/** Finds a trip in the lists of days, which are loaded before the trip itself. */
export function selectTripFromDays(
  state: RootState,
  {vehicleId, tripId}: {vehicleId?: string; tripId?: string},
) {
  if (!vehicleId || !tripId) return undefined
  for (const row of state.tripDays.data?.[vehicleId] ?? []) {
    const trip = isMonthHeader(row) ? undefined : row.trips?.find(({_id}) => _id === tripId)
    if (trip) return trip
  }
  return undefined
}

/** The offset from UTC by which the listed days of a vehicle begin, or will begin: the vehicle's own when they
 * were loaded. */
export const selectUtcOffsetOfDays = (state: RootState, {vehicleId}: {vehicleId?: string}) =>
  (vehicleId && state.tripDays.utcOffsets[vehicleId]) ||
  getVehicleByVehicleId(state, {vehicleId})?.utcOffset
