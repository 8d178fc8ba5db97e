import type {BottomSheet} from '@/components/Sheet/bottomSheet.types'

import {useFollowTripInProgress} from './useFollowTripInProgress'
import {useLoadTrip} from './useLoadTrip'

/** Loads the trip that a sheet shows on the map, and keeps it fresh. */
export function useBottomSheetFetchTrip({context}: {context: BottomSheet}) {
  useLoadTrip(context)
  useFollowTripInProgress(context)
}
