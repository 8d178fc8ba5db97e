import {useBottomSheetTransitionForNewlySelectedVehicle} from './useBottomSheetTransitionForNewlySelectedVehicle'

/** Has a place of its own among the sheets, so that none of them is drawn again for it. */
export function SheetTransitions() {
  useBottomSheetTransitionForNewlySelectedVehicle()
  return null
}
