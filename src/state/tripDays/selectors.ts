import type {RootState} from '../rootReducer'
import {isMonthHeader} from './tripRows'

interface ListedTrip {
  vehicleId?: string | null
  dayId?: string | null
  tripId?: string | null
}

export function selectTripFromDays(state: RootState, {vehicleId, dayId, tripId}: ListedTrip) {
  if (!vehicleId || !dayId || !tripId) return undefined
  const day = state.tripDays.data?.[vehicleId]?.find(
    row => !isMonthHeader(row) && row.key === dayId,
  )
  return day && !isMonthHeader(day) ? day.trips?.find(({_id}) => _id === tripId) : undefined
}
