import type {RootState} from '../rootReducer'
import {isMonthHeader} from './tripRows'

/** A trip as the lists of days tell it, which are there before the trip itself is loaded. */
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
