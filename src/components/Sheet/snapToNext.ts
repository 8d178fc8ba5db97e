import type {BottomSheet} from './bottomSheet.types'

/** Moves a sheet to the next snap point, and from the last one to the first. */
export function snapToNext({animatedIndex, snapPoints, snapToIndex}: BottomSheet) {
  const index = Math.round(animatedIndex.get())
  const isAtTop = index === snapPoints.get().length - 1
  snapToIndex(isAtTop ? 0 : index + 1)
}
