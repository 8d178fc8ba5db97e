import {isIOS} from '@/platform/device/operatingSystem'

import {useVehicleSwitcherCardsBottomSheetContext} from '../cards/cardsSheet'
import {useMapCamera} from '../map/VehiclesMapViewContext'
import type {CameraTarget} from './nextCamera'
import {useOnceCardsRest} from './useOnceCardsRest'

/** In milliseconds: Android's map takes a while to apply a new padding. */
const PADDING_DELAY = 50

/** Returns the function that has the camera follow something, and moves the cards to a snap point if one is given.
 * On Android the camera waits for them, because it would use the middle of the previously visible part. */
export function useFollowWithCards() {
  const {follow, wish} = useMapCamera()
  const {snapToIndex} = useVehicleSwitcherCardsBottomSheetContext()
  const onceCardsRest = useOnceCardsRest()
  return (target: CameraTarget, snapPoint: number | null) => {
    wish()
    if (snapPoint === null || isIOS()) follow(target)
    if (snapPoint === null) return
    snapToIndex(snapPoint)
    if (!isIOS()) onceCardsRest(() => setTimeout(() => follow(target), PADDING_DELAY))
  }
}
