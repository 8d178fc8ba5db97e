import {Extrapolation, interpolate, type SharedValue, withClamp} from 'react-native-reanimated'

import {withSpring} from '@/components/Motion/withSpring'
import {isAndroid} from '@/platform/device/operatingSystem'

import {fitToScale, type Range, type Scale} from './scale'
import {useDragGesture} from './useDragGesture'

const SPRING = {damping: 20, mass: 0.75, stiffness: 250}

/** One direction in which a thumb moves. */
interface Axis extends Scale {
  value: SharedValue<number>
  /** The length of the control, in points. */
  length: number
}

interface ThumbGestureOptions {
  x: Axis
  y?: Axis
  thumbSize: number
  /** How far the thumb is enlarged while it is held, from 0 to 1. */
  held: SharedValue<number>
}

/** The distance between the edges of the thumb and the control. */
export const thumbOffset = (value: number, range: Range, room: number) => {
  'worklet'
  return interpolate(value, range, [0, room], Extrapolation.CLAMP)
}

/** The gesture that brings a control's thumb to the finger and moves it along. */
export function useThumbGesture({held, thumbSize, x, y}: ThumbGestureOptions) {
  const jumps = isAndroid()
  const valueAt = (axis: Axis, place: number) => {
    'worklet'
    return fitToScale(interpolate(place, [0, axis.length], axis.range), axis)
  }
  const moveTo = (axis: Axis, place: number) => {
    'worklet'
    const target = valueAt(axis, place)
    const [min, max] = axis.range
    // Clamped, because a spring moves past its target, and the shown value must stay within the limits.
    axis.value.set(jumps ? target : withClamp({min, max}, withSpring(target, SPRING)))
  }
  const distanceOnAxis = ({length, range, value}: Axis, place: number) => {
    'worklet'
    return place - thumbOffset(value.get(), range, length - thumbSize) - thumbSize / 2
  }
  const {gesture} = useDragGesture({
    held,
    haptic: 'light',
    pickUp: target => {
      'worklet'
      return withSpring(target, SPRING)
    },
    onTouch: finger => {
      'worklet'
      const distance = Math.hypot(distanceOnAxis(x, finger.x), y ? distanceOnAxis(y, finger.y) : 0)
      if (distance <= thumbSize / 2) return
      moveTo(x, finger.x)
      if (y) moveTo(y, finger.y)
    },
    onMove: finger => {
      'worklet'
      x.value.set(valueAt(x, finger.x))
      y?.value.set(valueAt(y, finger.y))
    },
  })
  return gesture
}
