import {delay} from 'es-toolkit'
import {useEffect} from 'react'
import {Gesture} from 'react-native-gesture-handler'
import {type SharedValue, useSharedValue} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

import {playHaptic} from '@/platform/haptics/haptics'
import type {HapticStrength} from '@/platform/haptics/haptics.types'
import {markPressesIgnored} from '@/platform/presses/markPressesIgnored'
import {TIME_TO_SEE} from '@/platform/presses/timeToSee'

interface Finger {
  /** Relative to the touched control. */
  x: number
  y: number
  /** How far it has moved. */
  translationX: number
  translationY: number
}

interface DragOptions {
  /** How far the thumb is enlarged while it is held, from 0 to 1. */
  held: SharedValue<number>
  haptic: HapticStrength
  /** All of these are worklets. This one returns the animation of `held` to its target. */
  pickUp: (target: 0 | 1) => number
  onTouch: (finger: Finger) => void
  onMove: (finger: Finger) => void
  onEnd?: () => void
}

/** The gesture of a slider's thumb, for finger and mouse. A touch without a movement changes nothing. */
export function useDragGesture({held, haptic, onEnd, onMove, onTouch, pickUp}: DragOptions) {
  const isDragged = useSharedValue(false)
  const couldBeSeen = useSharedValue(false)
  useEffect(() => {
    const seen = delay(TIME_TO_SEE)
    void markPressesIgnored(seen)
    void seen.then(() => couldBeSeen.set(true))
  }, [couldBeSeen])
  const gesture = Gesture.Pan()
    // Otherwise an enclosing scroll view would take over the gesture.
    .minDistance(0)
    .shouldCancelWhenOutside(false)
    .onBegin(finger => {
      scheduleOnRN(playHaptic, haptic)
      held.set(pickUp(1))
      // A tap before that was meant for what lay there.
      if (couldBeSeen.get()) onTouch(finger)
    })
    .onChange(finger => {
      if (finger.translationX || finger.translationY) isDragged.set(true)
      if (isDragged.get()) onMove(finger)
    })
    .onFinalize(() => {
      if (isDragged.get()) onEnd?.()
      isDragged.set(false)
      held.set(pickUp(0))
    })
  return {gesture, isDragged}
}
