import type {RootState} from '../rootReducer'

export const selectTripByVehicleIdAndTripId = (
  state: RootState,
  {vehicleId, tripId}: {vehicleId?: string | null; tripId?: string | null},
) => (vehicleId && tripId ? state.trips.data?.[vehicleId]?.[tripId] : undefined)
