import type {TripSheet} from './tripSheets'
import {useFetchTripInProgress} from './useFetchTripInProgress'
import {useLoadTrip} from './useLoadTrip'

/** Loads the trip that a sheet shows on the map, and keeps it up to date. */
export function useBottomSheetFetchTrip({context}: {context: TripSheet}) {
  const loading = useLoadTrip(context)
  useFetchTripInProgress(context)
  return loading
}
