import type {SharedValue} from 'react-native-reanimated'
import {isIOS} from '@/platform/device/operatingSystem'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import {type AwaitedSheet, forgetAwaiting, useOnceAtRest} from './useOnceAtRest'

interface BoundAndSnap {
  /** Aims the camera. */
  bound: () => void
  /** Moves the sheet over the map. */
  snap: () => void
  sheet: AwaitedSheet
  /** The sheet is not to be touched. */
  animatedShouldOnlyBound?: Pick<SharedValue<boolean>, 'get'>
}

/** Android's map takes a while to apply the padding that the sheet leaves it. */
const PADDING_DELAY = 50

/** Aims the camera and moves a sheet. On Android the camera waits for the sheet: it would aim at the middle of
 * what was free of it before. */
export function useBoundAndSnap({animatedShouldOnlyBound, bound, sheet, snap}: BoundAndSnap) {
  const boundAtRest = useOnceAtRest(sheet, () => {
    setTimeout(bound, PADDING_DELAY)
  })
  return useLatestCallback(() => {
    forgetAwaiting(sheet)
    if (animatedShouldOnlyBound?.get()) return bound()
    if (isIOS()) bound()
    snap()
    if (!isIOS()) boundAtRest()
  })
}
