import {createBottomSheet} from '@/components/Sheet/createBottomSheet'

/** The sheet with the card of a vehicle that is not in the strip. */
export const {Provider: SingleVehicleSheetProvider, useSheet: useSingleVehicleBottomSheetContext} =
  createBottomSheet('SingleVehicleBottomSheet')
