import type {SharedValue} from 'react-native-reanimated'

import {useLatestCallback} from '@/components/Motion/useLatestCallback'
import type {BottomSheet} from '@/components/Sheet/bottomSheet.types'
import {isIOS} from '@/platform/device/operatingSystem'

import {useOnceAtRest} from './useOnceAtRest'

interface BoundAndSnap {
  /** Aims the camera. */
  bound: () => void
  /** Moves the sheet over the map. */
  snap: () => void
  animatedIsSheetSnapping: BottomSheet['animatedIsSnapping']
  /** The sheet is not to be touched. */
  animatedShouldOnlyBound?: Pick<SharedValue<boolean>, 'get'>
}

/** Android's map takes a while to apply the padding that the sheet leaves it. */
const PADDING_DELAY = 50

/** Aims the camera and moves a sheet. On Android the camera waits for the sheet: it would aim at the middle of
 * what was free of it before. */
export function useBoundAndSnap({
  animatedIsSheetSnapping,
  animatedShouldOnlyBound,
  bound,
  snap,
}: BoundAndSnap) {
  const boundAtRest = useOnceAtRest(animatedIsSheetSnapping, () => {
    setTimeout(bound, PADDING_DELAY)
  })
  return useLatestCallback(() => {
    if (animatedShouldOnlyBound?.get()) return bound()
    if (isIOS()) bound()
    snap()
    if (!isIOS()) boundAtRest()
  })
}
