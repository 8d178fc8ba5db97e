import {useSelector} from 'react-redux'

import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {selectTripByVehicleIdAndTripId} from '@/state/trips/selectors'

/** What the vehicles screen shows. Whoever writes it selects. */
export interface VehiclesScreenProps {
  vehicleId?: string
  tripId?: string | null
  /** The user has put the trip away: none is to be selected by itself. */
  isUnselectedTripMode?: boolean
}

// Within a sheet with props of its own these are that sheet's.

export const useSelectedVehicleId = () =>
  useGlobalNavigationProps(({vehicleId}: VehiclesScreenProps) => vehicleId)

export const useSelectedTripId = () =>
  useGlobalNavigationProps(({tripId}: VehiclesScreenProps) => tripId || undefined)

/** Undefined while none is selected, and while the selected one is not loaded. */
export function useSelectedTrip() {
  const vehicleId = useSelectedVehicleId()
  const tripId = useSelectedTripId()
  return useSelector((state: RootState) =>
    selectTripByVehicleIdAndTripId(state, {vehicleId, tripId}),
  )
}
