import {useEffect} from 'react'
import {useAnimatedReaction, useSharedValue} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

import {isPixelDifferenceWithinThreshold as isSame} from '@/components/Motion/pixelDifference'
import {useSharedState} from '@/components/Motion/useSharedState'
import type {BottomSheet} from '@/components/Sheet/bottomSheet.types'
import {deviceInformation} from '@/platform/device/deviceInformation'
import {isAndroid} from '@/platform/device/operatingSystem'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import type {VehiclesMapBoundMode} from '../map/mapConstants'
import {useBoundAfterPadding} from '../map/useBoundAfterPadding'
import {useBoundMapAfterAppInactive} from '../map/useBoundMapAfterAppInactive'
import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'
import {useSheetTrip} from '../selection'
import {useIsSheetInUse} from '../sheets/useIsSheetInUse'

const BOUND_DELAY = isAndroid() ? 275 : deviceInformation.isTablet ? 250 : 150

/** Moves the map to the sheet's trip, or to the vehicle that is driving it, whenever the returned value is set
 * to true. Waits until the trip is loaded and the sheet rests where the map is visible. */
export function useBottomSheetTripMapBound(sheet: BottomSheet) {
  const {animatedIsCurrentlyPresentingOrDismissing, animatedIsSnapping} = sheet
  const {animatedSnapPosition, isLastInAnimatedStack, snapPoints} = sheet
  const {animatedMapBoundData} = useVehiclesMapViewContext()
  const animatedTriggerMapBoundUpdate = useSharedValue(false)
  useBoundMapAfterAppInactive({context: sheet, animatedTriggerMapBoundUpdate})

  const trip = useSheetTrip()
  const isLoaded = trip?.summary !== undefined
  const mode: VehiclesMapBoundMode = trip?.inProgress ? 'vehicle' : 'trip'
  const isOnTop = useSharedState(isLastInAnimatedStack)
  const isWanted = useSharedState(animatedTriggerMapBoundUpdate)
  useEffect(() => {
    if (!isWanted || !isOnTop || !isLoaded) return
    animatedTriggerMapBoundUpdate.set(false)
    animatedMapBoundData.set({mode, boundAfterMapPaddingDetermined: true})
  }, [animatedMapBoundData, animatedTriggerMapBoundUpdate, isLoaded, isOnTop, isWanted, mode])

  const isInUse = useIsSheetInUse(sheet)
  useEffect(() => {
    // A user who comes back finds the map as he has left it.
    if (!isInUse) animatedTriggerMapBoundUpdate.set(false)
  }, [animatedTriggerMapBoundUpdate, isInUse])

  const boundMap = useMapBinder()
  useAnimatedReaction(
    () => {
      const isMoving =
        animatedIsSnapping.get() || animatedIsCurrentlyPresentingOrDismissing.get() !== false
      const [low = 0, middle = 0] = snapPoints.get()
      const height = animatedSnapPosition.get()
      return {
        isResting:
          isLastInAnimatedStack.get() &&
          !isMoving &&
          (isSame(height, low) || isSame(height, middle)),
        boundData: animatedMapBoundData.get(),
      }
    },
    ({isResting, boundData}, before) => {
      if (!isResting || !before) return
      const {boundAfterMapPaddingDetermined: isAskedFor, mode} = boundData
      // The visible part of the map has another shape than before the sheet has moved.
      const hasNewShape = !before.isResting && mode === 'trip'
      if (isAskedFor || hasNewShape) scheduleOnRN(boundMap, mode)
    },
    [boundMap],
  )
  return {animatedTriggerMapBoundUpdate}
}

function useMapBinder() {
  const {boundToTrip, boundToVehicle} = useVehiclesMapViewContext()
  const boundAfterPadding = useBoundAfterPadding(BOUND_DELAY)
  return useLatestCallback((mode: VehiclesMapBoundMode) =>
    boundAfterPadding(mode, mode === 'trip' ? boundToTrip : boundToVehicle),
  )
}
