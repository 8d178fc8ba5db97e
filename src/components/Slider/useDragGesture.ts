import {Gesture} from 'react-native-gesture-handler'
import {type SharedValue, useSharedValue} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

import {playImpact} from '@/platform/haptics/haptics'
import type {Impact} from '@/platform/haptics/haptics.types'

interface Finger {
  /** Within what it touches. */
  x: number
  y: number
  /** Since it came down. */
  translationX: number
  translationY: number
}

interface DragOptions {
  /** How far the thumb is picked up: from 0 to 1. */
  held: SharedValue<number>
  impact: Impact
  /** All of these are worklets. This one answers with the animation that brings `held` to its target. */
  pickUp: (target: 0 | 1) => number
  onTouch: (finger: Finger) => void
  onMove: (finger: Finger) => void
  onEnd?: () => void
}

/** What a finger or a mouse does with the thumb of a slider. A touch that does not move drags nothing. */
export function useDragGesture({held, impact, onEnd, onMove, onTouch, pickUp}: DragOptions) {
  const isDragged = useSharedValue(false)
  const gesture = Gesture.Pan()
    // What scrolls around the control would take the finger away otherwise.
    .minDistance(0)
    .shouldCancelWhenOutside(false)
    .onBegin(finger => {
      scheduleOnRN(playImpact, impact)
      held.set(pickUp(1))
      onTouch(finger)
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
