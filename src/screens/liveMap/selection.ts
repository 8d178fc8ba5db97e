import {
  useGlobalNavigationPropsOf,
  useSheetSelection,
} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {selectUtcOffsetOfDays} from '@/state/tripDays/selectors'
import {selectTripByVehicleIdAndTripId} from '@/state/trips/selectors'
import {useSelector} from '@/state/useSelector'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

/** The id of the vehicle on the live map, also for use within its sheets. */
export const useMapVehicleId = () => useGlobalNavigationPropsOf('VehiclesScreen', 'vehicleId')

/** The id of the trip on the live map. */
export const useMapTripId = () =>
  useGlobalNavigationPropsOf('VehiclesScreen', 'tripId') || undefined

/** The id of the enclosing sheet's vehicle. The map may already be moving to another one. */
export const useSheetVehicleId = () => useSheetSelection('vehicleId')

export function useSheetVehicle() {
  const vehicleId = useSheetVehicleId()
  return useSelector((state: RootState) => getVehicleByVehicleId(state, {vehicleId}))
}

/** The offset from UTC by which the days of the vehicle's trips begin. */
export function useUtcOffsetOfDays() {
  const vehicleId = useSheetVehicleId()
  return useSelector((state: RootState) => selectUtcOffsetOfDays(state, {vehicleId}))
}

export const useSheetTripId = () => useSheetSelection('tripId') || undefined

/** Undefined while no trip is selected or the selected one is not loaded. */
export const useMapTrip = () => useTrip(useMapVehicleId(), useMapTripId())

/** Whether the map shows the current state and not a past trip. */
export function useShowsPresent() {
  const hasTrip = useMapTripId() !== undefined
  const isTripInProgress = useMapTrip()?.inProgress === true
  return !hasTrip || isTripInProgress
}

export const useSheetTrip = () => useTrip(useSheetVehicleId(), useSheetTripId())

const useTrip = (vehicleId: string | undefined, tripId: string | undefined) =>
  useSelector((state: RootState) => selectTripByVehicleIdAndTripId(state, {vehicleId, tripId}))
