import {useEffect} from 'react'
import {type DerivedValue, useAnimatedReaction, useSharedValue} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

import type {BottomSheet} from '@/components/Sheet/bottomSheet.types'
import {useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import {useMapCamera} from '../map/VehiclesMapViewContext'
import type {VehiclesMapBoundMode} from './cameraSettings'
import {useBoundMapAfterAppInactive} from './useBoundMapAfterAppInactive'

/** How a sheet lies over the map. */
export interface SheetCover {
  /** Whether it rests where it leaves the map some room. */
  isResting: boolean
  /** The height of its top, if the visible part of the map has another shape at each height, or else 0. */
  shape: number
}

interface SheetView {
  sheet: Pick<BottomSheet, 'isOnTop'>
  animatedCover: DerivedValue<SheetCover>
  /** What the sheet has the camera follow; null until that is known. */
  wantedMode: VehiclesMapBoundMode | null
  /** A worklet: whether the camera has to be aimed anew, because the visible part of the map has changed. */
  hasNewShape: (mode: VehiclesMapBoundMode, cover: SheetCover, before: SheetCover) => boolean
  aim: (mode: VehiclesMapBoundMode) => void
}

/** Aims the camera at the part of the map that a sheet leaves visible, whenever the returned value is set to true.
 * Waits until the sheet is on top and rests: earlier, that part would still be another one. */
export function useSheetView({sheet, animatedCover, wantedMode, hasNewShape, ...given}: SheetView) {
  const {isOnTop} = sheet
  const {animatedMapBoundData} = useMapCamera()
  const animatedTriggerMapBoundUpdate = useSharedValue(false)
  useBoundMapAfterAppInactive({context: sheet, animatedTriggerMapBoundUpdate})
  const animatedWantedMode = useSharedValue(wantedMode)
  useEffect(() => animatedWantedMode.set(wantedMode), [animatedWantedMode, wantedMode])
  useAnimatedReaction(
    () => isOnTop.get() && animatedTriggerMapBoundUpdate.get() && animatedWantedMode.get(),
    mode => {
      if (!mode) return
      animatedTriggerMapBoundUpdate.set(false)
      animatedMapBoundData.set({mode, boundAfterMapPaddingDetermined: true})
    },
  )

  const {width, height} = useWindowDimensions()
  const animatedWindow = useSharedValue(`${width} ${height}`)
  /** The window for which the camera was aimed last. */
  const aimedFor = useSharedValue(animatedWindow.get())
  useEffect(() => animatedWindow.set(`${width} ${height}`), [animatedWindow, height, width])

  const aim = useLatestCallback(given.aim)
  useAnimatedReaction(
    () => {
      const {isResting, shape} = animatedCover.get()
      return {
        cover: {isResting: isResting && isOnTop.get(), shape},
        boundData: animatedMapBoundData.get(),
        window: animatedWindow.get(),
      }
    },
    ({cover, boundData, window}, before) => {
      if (!cover.isResting || !before) return
      const {boundAfterMapPaddingDetermined: isAskedFor, mode} = boundData
      // A single vehicle stays in the middle of any window.
      const isCutOff = window !== aimedFor.get() && (mode === 'vehicles' || mode === 'trip')
      aimedFor.set(window)
      if (isAskedFor || isCutOff || hasNewShape(mode, cover, before.cover)) scheduleOnRN(aim, mode)
    },
    [aim, hasNewShape],
  )
  return animatedTriggerMapBoundUpdate
}
