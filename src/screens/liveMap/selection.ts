import {useSelector} from 'react-redux'

import {
  useGlobalNavigationProps,
  useGlobalNavigationPropsOf,
} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {selectTripByVehicleIdAndTripId} from '@/state/trips/selectors'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

/** The vehicle that the live map shows, also within its sheets. */
export const useMapVehicleId = () => useGlobalNavigationPropsOf('VehiclesScreen', 'vehicleId')

/** The trip that the live map shows. */
export const useMapTripId = () =>
  useGlobalNavigationPropsOf('VehiclesScreen', 'tripId') || undefined

/** The vehicle of the sheet around the component. The map can be on its way to another one. */
export const useSheetVehicleId = () => useGlobalNavigationProps('TripsBottomSheet', 'vehicleId')

export function useSheetVehicle() {
  const vehicleId = useSheetVehicleId()
  return useSelector((state: RootState) => getVehicleByVehicleId(state, {vehicleId}))
}

/** By which its trips are told. */
export function useSheetUtcOffset() {
  const vehicleId = useSheetVehicleId()
  return useSelector((state: RootState) => getVehicleByVehicleId(state, {vehicleId})?.utcOffset)
}

export const useSheetTripId = () =>
  useGlobalNavigationProps('TripsBottomSheet', 'tripId') || undefined

/** Undefined while none is selected, and while the selected one is not loaded. */
export const useMapTrip = () => useTrip(useMapVehicleId(), useMapTripId())

/** Whether the map shows what is now: that says nothing about a trip of the past. */
export function useShowsPresent() {
  const hasTrip = useMapTripId() !== undefined
  const isTripInProgress = useMapTrip()?.inProgress === true
  return !hasTrip || isTripInProgress
}

export const useSheetTrip = () => useTrip(useSheetVehicleId(), useSheetTripId())

const useTrip = (vehicleId: string | undefined, tripId: string | undefined) =>
  useSelector((state: RootState) => selectTripByVehicleIdAndTripId(state, {vehicleId, tripId}))
