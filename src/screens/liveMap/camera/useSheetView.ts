import {useEffect} from 'react'
import {type DerivedValue, useAnimatedReaction, useSharedValue} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

import type {BottomSheet} from '@/components/Sheet/bottomSheet.types'
import {useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import {useMapCamera} from '../map/VehiclesMapViewContext'
import type {CameraTarget} from './cameraState'
import {useFollowAfterAbsence} from './useFollowAfterAbsence'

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
  wantedTarget: CameraTarget | null
  /** A worklet: whether the camera has to be aimed anew, because the visible part of the map has changed. */
  hasNewShape: (target: CameraTarget, cover: SheetCover, before: SheetCover) => boolean
  aim: (target: CameraTarget) => void
}

/** Aims the camera at the part of the map that a sheet leaves visible, whenever the returned value is set to true.
 * Waits until the sheet is on top and rests: earlier, that part would still be another one. */
export function useSheetView({
  sheet,
  animatedCover,
  wantedTarget,
  hasNewShape,
  ...given
}: SheetView) {
  const {isOnTop} = sheet
  const {animatedCamera} = useMapCamera()
  const animatedShouldAim = useSharedValue(false)
  useFollowAfterAbsence({context: sheet, animatedShouldAim})
  const animatedWantedTarget = useSharedValue(wantedTarget)
  useEffect(() => animatedWantedTarget.set(wantedTarget), [animatedWantedTarget, wantedTarget])
  useAnimatedReaction(
    () => isOnTop.get() && animatedShouldAim.get() && animatedWantedTarget.get(),
    target => {
      if (!target) return
      animatedShouldAim.set(false)
      animatedCamera.set({state: 'waiting', target})
    },
  )

  const {width, height} = useWindowDimensions()
  const windowSize = `${width} ${height}`
  const animatedWindow = useSharedValue(windowSize)
  /** The window for which the camera was aimed last. */
  const aimedFor = useSharedValue(windowSize)
  useEffect(() => animatedWindow.set(windowSize), [animatedWindow, windowSize])

  const aim = useLatestCallback(given.aim)
  useAnimatedReaction(
    () => {
      const {isResting, shape} = animatedCover.get()
      return {
        cover: {isResting: isResting && isOnTop.get(), shape},
        camera: animatedCamera.get(),
        window: animatedWindow.get(),
      }
    },
    ({cover, camera: {state, target}, window}, before) => {
      if (!cover.isResting || !before) return
      // A single vehicle stays in the middle of any window.
      const isCutOff = window !== aimedFor.get() && (target === 'vehicles' || target === 'trip')
      aimedFor.set(window)
      if (state === 'free') return
      if (state === 'waiting' || isCutOff || hasNewShape(target, cover, before.cover)) {
        scheduleOnRN(aim, target)
      }
    },
    [aim, hasNewShape],
  )
  return animatedShouldAim
}
