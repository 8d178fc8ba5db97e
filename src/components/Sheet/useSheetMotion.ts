import {useCallback, useMemo} from 'react'
import {Gesture} from 'react-native-gesture-handler'
import {useAnimatedReaction, useSharedValue, withTiming} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

import {inputTime} from '@/components/Motion/inputTime'
import {isPixelDifferenceWithinThreshold} from '@/components/Motion/pixelDifference'
import {releaseVelocity} from '@/components/Motion/releaseVelocity'

import type {BottomSheet} from './bottomSheet.types'
import {CLOSED, draggedHeight, heightAt, restingIndex, SNAP} from './snapping'

export interface SheetGestureProps {
  /** Dragging the sheet down closes it. */
  enablePanDownToClose?: boolean
  /** The sheet can be pulled above its last snap point, and returns when it is released. */
  enableOverDrag?: boolean
  /** How far a finger has to move vertically before the sheet follows. */
  activeOffsetY?: [up: number, down: number]
  /** How far it may move sideways before the sheet gives up the gesture. */
  failOffsetX?: [left: number, right: number]
}

interface MotionOptions extends SheetGestureProps {
  isEnabled: boolean
  /** The user has swiped the sheet away: it is about to close. */
  onThrowAway: () => void
  /** The sheet has reached a snap point or is closed. */
  onRest: (index: number) => void
}

/** The movements of a sheet, by animation and by finger. */
export function useSheetMotion(
  sheet: BottomSheet,
  {
    activeOffsetY: [up, down] = [-5, 5],
    enableOverDrag: canOverDrag = false,
    enablePanDownToClose: canClose = false,
    failOffsetX: [left, right] = [-8, 8],
    isEnabled,
    onRest,
    onThrowAway,
  }: MotionOptions,
) {
  const {animatedAreSnapPointsChanging, animatedIsSnapping, snapPoints} = sheet
  const {animatedIsCurrentlyPresentingOrDismissing, animatedSnapPosition: position} = sheet
  const target = useSharedValue(CLOSED)
  const targetHeight = useSharedValue(0)
  const isDragged = useSharedValue(false)
  const draggedAt = useSharedValue(0)
  const isOnList = useSharedValue(false)
  const listOffset = useSharedValue(0)
  const start = useSharedValue({height: 0, translation: 0})

  const moveTo = useCallback(
    (index: number) => {
      'worklet'
      const height = heightAt(index, snapPoints.get())
      // A sheet that leaves obeys no finger, also if one holds it: it would stay where that lets go.
      if (index === CLOSED) isDragged.set(false)
      target.set(index)
      targetHeight.set(height)
      animatedIsSnapping.set(true)
      position.set(
        withTiming(height, SNAP, hasArrived => {
          if (!hasArrived) return
          animatedIsSnapping.set(false)
          animatedAreSnapPointsChanging.set(false)
          animatedIsCurrentlyPresentingOrDismissing.set(false)
          scheduleOnRN(onRest, index)
        }),
      )
    },
    [
      animatedAreSnapPointsChanging,
      animatedIsCurrentlyPresentingOrDismissing,
      animatedIsSnapping,
      isDragged,
      onRest,
      position,
      snapPoints,
      target,
      targetHeight,
    ],
  )

  useAnimatedReaction(
    () => snapPoints.get(),
    points => {
      if (target.get() === CLOSED || isDragged.get()) return
      // In a turned phone the sheet may have fewer snap points. Turned back, it returns to the point that the
      // user chose.
      const height = heightAt(target.get(), points)
      // Compared with the target, because the sheet may still be moving to the old point.
      if (isPixelDifferenceWithinThreshold(height, targetHeight.get())) return
      animatedAreSnapPointsChanging.set(true)
      moveTo(target.get())
    },
    [moveTo],
  )

  const pan = useMemo(
    () =>
      Gesture.Pan()
        .enabled(isEnabled)
        .activeOffsetY([up, down])
        .failOffsetX([left, right])
        .shouldCancelWhenOutside(false)
        .onStart(({translationY}) => {
          if (target.get() === CLOSED) return
          isDragged.set(true)
          animatedIsSnapping.set(false)
          // A quick finger is already far beyond the threshold: the sheet catches up with it.
          const translation = Math.max(up, Math.min(down, translationY))
          start.set({height: position.get(), translation})
          position.set(position.get())
        })
        .onUpdate(({translationY}) => {
          if (!isDragged.get()) return
          draggedAt.set(inputTime())
          const points = snapPoints.get()
          const highest = heightAt(points.length - 1, points)
          // The list scrolls until it is at its own top.
          if (isOnList.get() && listOffset.get() > 0 && position.get() >= highest) {
            start.set({height: highest, translation: translationY})
            return
          }
          const {height: startHeight, translation} = start.get()
          const height = startHeight - (translationY - translation)
          position.set(draggedHeight({height, snapPoints: points, canClose, canOverDrag}))
        })
        .onEnd(({velocityY}) => {
          if (!isDragged.get()) return
          const points = snapPoints.get()
          const height = position.get()
          const isListMoving =
            isOnList.get() && listOffset.get() > 0 && height >= heightAt(points.length - 1, points)
          const velocity = isListMoving ? 0 : releaseVelocity(velocityY, draggedAt.get())
          const index = restingIndex({height, velocity, snapPoints: points, canClose})
          if (index === CLOSED) scheduleOnRN(onThrowAway)
          moveTo(index)
        })
        .onFinalize(() => {
          isDragged.set(false)
        }),
    [
      animatedIsSnapping,
      canClose,
      canOverDrag,
      down,
      draggedAt,
      isDragged,
      isEnabled,
      isOnList,
      left,
      listOffset,
      moveTo,
      onThrowAway,
      position,
      right,
      snapPoints,
      start,
      target,
      up,
    ],
  )
  return {isOnList, listOffset, moveTo, pan}
}
