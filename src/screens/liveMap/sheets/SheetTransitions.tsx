import {useBottomSheetTransitionForNewlySelectedVehicle} from './useBottomSheetTransitionForNewlySelectedVehicle'

/** A component of its own among the sheets, so that none of them renders when it does. */
export function SheetTransitions() {
  useBottomSheetTransitionForNewlySelectedVehicle()
  return null
}
