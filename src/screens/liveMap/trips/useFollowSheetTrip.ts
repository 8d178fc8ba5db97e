import {useEffect} from 'react'
import {useDerivedValue} from 'react-native-reanimated'

import {isPixelDifferenceWithinThreshold as isSame} from '@/components/Motion/pixelDifference'
import type {BottomSheet} from '@/components/Sheet/bottomSheet.types'
import {deviceInformation} from '@/platform/device/deviceInformation'
import {isAndroid} from '@/platform/device/operatingSystem'

import {useSheetView} from '../camera/useSheetView'
import {useSheetTrip} from '../selection'
import {useIsSheetInUse} from '../sheets/useIsSheetInUse'

const PADDING_DELAY = isAndroid() ? 275 : deviceInformation.isTablet ? 250 : 150

type MovingSheet = Pick<
  BottomSheet,
  | 'animatedIsCurrentlyPresentingOrDismissing'
  | 'animatedIsSnapping'
  | 'animatedSnapPosition'
  | 'isOnTop'
  | 'snapPoints'
>

/** Has the camera follow the sheet's trip, or the vehicle that is driving it, whenever the returned value is set
 * to "sheetOpened". Waits until the trip is loaded and the sheet rests where the map is visible. */
export function useFollowSheetTrip(sheet: MovingSheet) {
  const {animatedIsCurrentlyPresentingOrDismissing, animatedIsSnapping} = sheet
  const {animatedSnapPosition, snapPoints} = sheet
  const trip = useSheetTrip()
  const target = trip?.inProgress ? 'vehicle' : 'trip'
  const animatedReason = useSheetView({
    sheet,
    animatedCover: useDerivedValue(() => {
      const isMoving =
        animatedIsSnapping.get() || animatedIsCurrentlyPresentingOrDismissing.get() !== false
      const [low = 0, middle = 0] = snapPoints.get()
      const height = animatedSnapPosition.get()
      return {
        isResting: !isMoving && (isSame(height, low) || isSame(height, middle)),
        shape: 0,
      }
    }),
    wantedTarget: trip?.summary === undefined ? null : target,
    paddingDelay: PADDING_DELAY,
  })

  const isInUse = useIsSheetInUse(sheet)
  useEffect(() => {
    // A user who comes back finds the map as he has left it.
    if (!isInUse) animatedReason.set(null)
  }, [animatedReason, isInUse])
  return animatedReason
}
