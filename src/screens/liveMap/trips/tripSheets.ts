import type {BottomSheet} from '@/components/Sheet/bottomSheet.types'
import {createBottomSheet} from '@/components/Sheet/createBottomSheet'

/** `TripsBottomSheet`, with the plural: "Trip Timeline", all trips of a vehicle. */
export const {Provider: TripTimelineSheetProvider, useSheet: useTripTimelineSheet} =
  createBottomSheet('TripsBottomSheet')

/** `TripBottomSheet`: "Trip Details", a single trip. */
export const {Provider: TripDetailsSheetProvider, useSheet: useTripDetailsSheet} =
  createBottomSheet('TripBottomSheet')

/** Either of them. */
export type TripSheet = BottomSheet<'TripsBottomSheet' | 'TripBottomSheet'>
