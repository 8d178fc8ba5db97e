import type {TripSheet} from './tripSheets'
import {useFollowTripInProgress} from './useFollowTripInProgress'
import {useLoadTrip} from './useLoadTrip'

/** Loads the trip that a sheet shows on the map, and keeps it up to date. */
export function useBottomSheetFetchTrip({context}: {context: TripSheet}) {
  const loading = useLoadTrip(context)
  useFollowTripInProgress(context)
  return loading
}
