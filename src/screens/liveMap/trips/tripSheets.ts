import type {BottomSheet} from '@/components/Sheet/bottomSheet.types'
import {createBottomSheet} from '@/components/Sheet/createBottomSheet'

/** The sheet with a vehicle's trips. */
export const {Provider: TripsSheetProvider, useSheet: useTripsBottomSheetContext} =
  createBottomSheet('TripsBottomSheet')

/** The sheet with a single trip. */
export const {Provider: TripSheetProvider, useSheet: useTripBottomSheetContext} =
  createBottomSheet('TripBottomSheet')

/** Either of them. */
export type TripSheet = BottomSheet<'TripsBottomSheet' | 'TripBottomSheet'>
