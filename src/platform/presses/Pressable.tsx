import type {ComponentPropsWithRef} from 'react'
import {
  type GestureResponderEvent,
  type HostInstance,
  Pressable as NativePressable,
} from 'react-native'

import {REACH} from './reach'
import {TIME_TO_SEE} from './timeToSee'

interface Press {
  control: HostInstance
  /** Where the control lay. */
  area: DOMRect
  x: number
  y: number
  time: number
}

/** Those of the last moments. */
let presses: readonly Press[] = []

const isSamePlace = ({area, ...earlier}: Press, {x, y}: Press) =>
  Math.abs(x - earlier.x) <= REACH &&
  Math.abs(y - earlier.y) <= REACH &&
  x >= area.left &&
  x <= area.right &&
  y >= area.top &&
  y <= area.bottom

/** Whether this is a second tap, and something else has appeared under the finger since the first. */
function isSecondTapOnNewThing({currentTarget: control, nativeEvent}: GestureResponderEvent) {
  const {pageX: x, pageY: y, timestamp: time} = nativeEvent
  // The press of a key or a screen reader has no place.
  if (x === undefined) return false
  const press = {control, area: control.getBoundingClientRect(), x, y, time}
  presses = presses.filter(earlier => time - earlier.time < TIME_TO_SEE)
  const isNew = presses.some(earlier => earlier.control !== control && isSamePlace(earlier, press))
  presses = [...presses, press]
  return isNew
}

/** React Native's `Pressable`, except that the second of two taps does nothing if something else has appeared under the
 * finger since the first. */
export const Pressable = ({onPress, ...props}: ComponentPropsWithRef<typeof NativePressable>) => (
  <NativePressable
    {...props}
    onPress={
      onPress &&
      (event => {
        if (!isSecondTapOnNewThing(event)) onPress(event)
      })
    }
  />
)
