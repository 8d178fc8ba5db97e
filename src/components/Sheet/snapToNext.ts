import type {BottomSheet} from './bottomSheet.types'

/** Moves a sheet one snap point up, and from the last one down to the first. */
export function snapToNext({animatedIndex, getBottomSheetRef, snapPoints}: BottomSheet) {
  const index = Math.round(animatedIndex.get())
  const isAtTop = index === snapPoints.get().length - 1
  getBottomSheetRef().current?.snapToIndex(isAtTop ? 0 : index + 1)
}
