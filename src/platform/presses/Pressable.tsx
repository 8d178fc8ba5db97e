import {type ComponentPropsWithRef, useId, useRef} from 'react'
import {
  type GestureResponderEvent,
  type HostInstance,
  Pressable as NativePressable,
  Platform,
} from 'react-native'

import {isMistaken, type Tap, type Thing} from './secondTap'
import {TIME_TO_SEE} from './timeToSee'
import {wordsOf} from './wordsOf'

/** Those of the last moments that have acted. */
let taps: readonly Tap[] = []

/** The clocks of touches and of JavaScript begin at different moments. The touch that was reported soonest tells how far
 * they are apart. */
let clockDifference = Number.POSITIVE_INFINITY

/** The press of a key or a screen reader has none. */
const hasPlace = ({nativeEvent}: GestureResponderEvent) => nativeEvent.pageX !== undefined

function readTap({currentTarget, nativeEvent}: GestureResponderEvent, thing: Thing): Tap {
  const {pageX: x, pageY: y, timestamp} = nativeEvent
  clockDifference = Math.min(clockDifference, performance.now() - timestamp)
  const {bottom, left, right, top} = (currentTarget as HostInstance).getBoundingClientRect()
  return {
    ...{x, y, time: timestamp + clockDifference, seenAt: Number.POSITIVE_INFINITY},
    thingAt: place =>
      place.x >= left && place.x <= right && place.y >= top && place.y <= bottom
        ? thing
        : undefined,
  }
}

function act(tap: Tap) {
  taps = [...taps.filter(({seenAt}) => tap.time - seenAt < TIME_TO_SEE), tap]
  requestAnimationFrame(() => {
    tap.seenAt = performance.now()
  })
}

/** VoiceOver has no word for some controls, and would read them like a text. */
const roleOf = ({role}: ComponentPropsWithRef<typeof NativePressable>) =>
  Platform.OS === 'ios' && (role === 'tab' || role === 'option') ? 'button' : role

/** React Native's `Pressable`, except that the second of two taps does nothing if something else has appeared under the
 * finger since the first. */
export function Pressable({
  onLongPress,
  onPress,
  onPressIn,
  ...props
}: ComponentPropsWithRef<typeof NativePressable>) {
  const touch = useRef<Tap>(undefined)
  // A long press is told when its event has ended, and no longer knows its target.
  const control = useId()
  const thing = () => ({control, words: wordsOf(props)})
  const isMeant = (event: GestureResponderEvent) =>
    !hasPlace(event) || !touch.current || !isMistaken(touch.current, thing(), taps)

  return (
    <NativePressable
      // TalkBack stops at whatever can have the keyboard's focus.
      focusable={props.accessible !== false}
      {...props}
      role={roleOf(props)}
      onPressIn={event => {
        if (hasPlace(event)) touch.current = readTap(event, thing())
        if (isMeant(event)) onPressIn?.(event)
      }}
      onLongPress={onLongPress && (event => isMeant(event) && onLongPress(event))}
      onPress={
        onPress &&
        (event => {
          if (!isMeant(event)) return
          if (hasPlace(event) && touch.current) act(touch.current)
          onPress(event)
        })
      }
    />
  )
}
