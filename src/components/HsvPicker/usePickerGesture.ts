import {useMemo} from 'react'
import {Gesture} from 'react-native-gesture-handler'
import {type SharedValue, useSharedValue, type WithSpringConfig} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

import {withSpring} from '@/components/Motion/withSpring'
import {isAndroid} from '@/platform/device/operatingSystem'
import {playImpact} from '@/platform/haptics/haptics'

export type PickerSpring = Pick<WithSpringConfig, 'damping' | 'mass' | 'stiffness'>

interface PickerGestureOptions {
  /** Where the cursor is, as parts of the control's width and height. A drag may leave it beyond them. */
  x: SharedValue<number>
  y?: SharedValue<number>
  width: number
  height: number
  cursorSize: number
  springConfig: PickerSpring
}

/** Moves the cursor of a control under the finger. Answers with how far the cursor is picked up, too. */
export function usePickerGesture({
  cursorSize,
  height,
  springConfig,
  width,
  x,
  y,
}: PickerGestureOptions) {
  const held = useSharedValue(0)
  const gesture = useMemo(() => {
    const jumps = isAndroid()
    const moveTo = (position: SharedValue<number>, target: number) => {
      'worklet'
      position.set(jumps ? target : withSpring(target, springConfig))
    }
    const isOnCursor = (touchX: number, touchY: number) => {
      'worklet'
      const centre = (position: number, length: number) =>
        clamp(position) * (length - cursorSize) + cursorSize / 2
      const distance = Math.hypot(
        touchX - centre(x.get(), width),
        y ? touchY - centre(y.get(), height) : 0,
      )
      return distance <= cursorSize / 2
    }
    return (
      Gesture.Pan()
        // What scrolls around the control would take the finger away otherwise.
        .minDistance(0)
        .shouldCancelWhenOutside(false)
        .onBegin(event => {
          scheduleOnRN(playImpact, 'light')
          held.set(withSpring(1, springConfig))
          if (isOnCursor(event.x, event.y)) return
          moveTo(x, event.x / width)
          if (y) moveTo(y, event.y / height)
        })
        .onChange(event => {
          x.set(event.x / width)
          y?.set(event.y / height)
        })
        .onFinalize(() => {
          held.set(withSpring(0, springConfig))
        })
    )
  }, [cursorSize, height, held, springConfig, width, x, y])
  return {gesture, held}
}

export const clamp = (part: number) => {
  'worklet'
  return Math.max(0, Math.min(1, part))
}
