import type {ComponentPropsWithRef} from 'react'
import {
  type GestureResponderEvent,
  type HostInstance,
  Pressable as NativePressable,
} from 'react-native'

import {TIME_TO_SEE} from './timeToSee'

/** Presses that are no further apart, across or down, may belong to the same place. */
const REACH = 24

interface Press {
  control: HostInstance
  /** Where the control lay. */
  area: DOMRect
  x: number
  y: number
  time: number
}

/** The latest ones. */
let presses: readonly Press[] = []

const isSamePlace = ({area, ...earlier}: Press, {x, y}: Press) =>
  Math.abs(x - earlier.x) <= REACH &&
  Math.abs(y - earlier.y) <= REACH &&
  x >= area.left &&
  x <= area.right &&
  y >= area.top &&
  y <= area.bottom

/** Whether this is a second tap, and something else has appeared under the finger since the first. */
function isBlind({currentTarget: control, nativeEvent}: GestureResponderEvent) {
  const {pageX: x, pageY: y, timestamp: time} = nativeEvent
  // A key or a screen reader presses without a finger.
  if (x === undefined) return false
  const press = {control, area: control.getBoundingClientRect(), x, y, time}
  presses = presses.filter(earlier => time - earlier.time < TIME_TO_SEE)
  const isNew = presses.some(earlier => earlier.control !== control && isSamePlace(earlier, press))
  presses = [...presses, press]
  return isNew
}

/** React Native's own, which does nothing when a second tap hits what the first has only just brought under the
 * finger. */
export const Pressable = ({onPress, ...props}: ComponentPropsWithRef<typeof NativePressable>) => (
  <NativePressable
    {...props}
    onPress={
      onPress &&
      (event => {
        if (!isBlind(event)) onPress(event)
      })
    }
  />
)
