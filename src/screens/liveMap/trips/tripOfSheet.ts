import type {RootState} from '@/state/rootReducer'
import {selectTripFromDays} from '@/state/tripDays/selectors'
import {readTrip} from '@/state/trips/tripFacts'
import {useSelector} from '@/state/useSelector'

import {useVehicleStatsSource} from '../markers/useVehicleStatsSource'
import {useSheetTrip, useSheetTripId, useSheetVehicle, useSheetVehicleId} from '../selection'

// For the trip of the enclosing sheet.

/** The facts about the selected trip: from the list at first, then from the loaded trip. */
export function useTripFacts() {
  const selected = {vehicleId: useSheetVehicleId(), tripId: useSheetTripId()}
  return readTrip(
    useSheetTrip(),
    useSelector((state: RootState) => selectTripFromDays(state, selected)),
  )
}

/** The vehicle's latest report on a trip in progress. */
export function useLatestReport() {
  const trip = useSheetTrip()
  const vehicle = useSheetVehicle()
  return useVehicleStatsSource() === 'trip'
    ? {
        mph: trip?.summary?.lastMovingSpeed,
        coordinate: trip?.summary?.vehicleCoordinate,
        reportedAt: trip?.lastUpdated,
      }
    : {
        mph: vehicle?.locationHistory?.[0]?.speed,
        coordinate: vehicle?.coordinate,
        reportedAt: vehicle?.locationLastUpdated,
      }
}
