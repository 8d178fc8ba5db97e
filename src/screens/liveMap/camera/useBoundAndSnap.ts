import type {SharedValue} from 'react-native-reanimated'

import {isIOS} from '@/platform/device/operatingSystem'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import {type AwaitedSheet, cancelWaiting, useOnceAtRest} from './useOnceAtRest'

interface BoundAndSnap {
  /** Moves the camera. */
  bound: () => void
  /** Moves the sheet over the map. */
  snap: () => void
  sheet: AwaitedSheet
  /** Only moves the camera. */
  animatedShouldOnlyBound?: Pick<SharedValue<boolean>, 'get'>
}

/** In milliseconds: Android's map takes a while to apply a new padding. */
const PADDING_DELAY = 50

/** Moves the camera and a sheet. On Android the camera waits for the sheet, because it would use the middle of
 * the previously visible part. */
export function useBoundAndSnap({animatedShouldOnlyBound, bound, sheet, snap}: BoundAndSnap) {
  const boundAtRest = useOnceAtRest(sheet, () => {
    setTimeout(bound, PADDING_DELAY)
  })
  return useLatestCallback(() => {
    cancelWaiting(sheet)
    if (animatedShouldOnlyBound?.get()) return bound()
    if (isIOS()) bound()
    snap()
    if (!isIOS()) boundAtRest()
  })
}
