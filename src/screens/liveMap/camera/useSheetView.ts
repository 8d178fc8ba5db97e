import {useEffect} from 'react'
import {type DerivedValue, useAnimatedReaction, useSharedValue} from 'react-native-reanimated'

import type {BottomSheet} from '@/components/Sheet/bottomSheet.types'
import {useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'

import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'
import type {CameraTarget} from './nextCamera'
import {useOnReturnAfterAbsence} from './useOnReturnAfterAbsence'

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
  /** In milliseconds: how long the map takes to apply the sheet's padding. */
  paddingDelay: number
}

/** Tells the camera what a sheet has to show, whenever the returned value is set to "sheetOpened", and when the sheet
 * has come to rest: earlier, the visible part of the map would still be another one. */
export function useSheetView({animatedCover, paddingDelay, sheet, wantedTarget}: SheetView) {
  const {isOnTop} = sheet
  const {animatedCamera, report} = useVehiclesMapViewContext()
  const {animatedCurrentVehicle} = useVehicleSwitcherCardsContext()
  /** Why the camera should turn to the sheet's target. Waits until that is known. */
  const animatedReason = useSharedValue<'sheetOpened' | 'userReturned' | null>(null)
  useOnReturnAfterAbsence(sheet, () => animatedReason.set('userReturned'))
  const animatedWantedTarget = useSharedValue(wantedTarget)
  useEffect(() => animatedWantedTarget.set(wantedTarget), [animatedWantedTarget, wantedTarget])
  useAnimatedReaction(
    () => ({
      name: isOnTop.get() ? animatedReason.get() : null,
      target: animatedWantedTarget.get(),
    }),
    ({name, target}) => {
      if (!name || !target) return
      animatedReason.set(null)
      report({name, target})
    },
  )

  const {width, height} = useWindowDimensions()
  const windowSize = `${width} ${height}`
  const animatedWindow = useSharedValue(windowSize)
  /** The window in which the sheet rested last. */
  const lastWindow = useSharedValue(windowSize)
  useEffect(() => animatedWindow.set(windowSize), [animatedWindow, windowSize])

  useAnimatedReaction(
    () => {
      const {isResting, shape} = animatedCover.get()
      return {
        isResting: isResting && isOnTop.get(),
        shape,
        window: animatedWindow.get(),
        // It may begin to wait for a sheet that already rests.
        camera: animatedCamera.get(),
      }
    },
    ({isResting, shape, window}, before) => {
      if (!isResting || !before) return
      const hasNewWindow = window !== lastWindow.get()
      lastWindow.set(window)
      report({
        name: 'sheetRested',
        hasArrived: !before.isResting,
        hasNewShape: shape !== before.shape,
        hasNewWindow,
        isVehicleLocated: Boolean(animatedCurrentVehicle.get()?.latest),
        paddingDelay,
      })
    },
  )
  return animatedReason
}
