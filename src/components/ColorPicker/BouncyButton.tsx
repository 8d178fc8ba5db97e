/*
 * Wraps a pressable in an animated view whose scale springs to 0.8 on a press and back to 1 after
 * the release. The scale and the caller's style sit on the wrapper, and the pressable fills it.
 */
import {useEffect, useRef} from 'react'
import {type StyleProp, type ViewStyle} from 'react-native'
import Animated, {useAnimatedStyle, useSharedValue, withSpring} from 'react-native-reanimated'

import type {PressableProps} from '@/components/Pressable/BorderlessButton'
import {Pressable} from '@/platform/presses/Pressable'

interface BouncyButtonProps extends PressableProps {
  style?: StyleProp<ViewStyle>
}

/** In milliseconds. After a shorter tap, the button would spring back before it has visibly shrunk. */
const TIME_TO_SHRINK = 125

/** A button that shrinks while it is pressed. */
export function BouncyButton({onPressIn, onPressOut, style, ...props}: BouncyButtonProps) {
  const scale = useSharedValue(1)
  const springingBack = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(springingBack.current), [])
  const scaled = useAnimatedStyle(() => ({transform: [{scale: scale.get()}]}))
  return (
    <Animated.View style={[style, scaled]}>
      <Pressable
        role="button"
        style={{flex: 1}}
        {...props}
        onPressIn={event => {
          // Pressing again within 125 ms of a release would otherwise be undone by the spring back
          // to 1 that is still waiting.
          clearTimeout(springingBack.current)
          scale.set(withSpring(0.8))
          onPressIn?.(event)
        }}
        onPressOut={event => {
          // The delay runs from the release, so a long press also stays small for another 125 ms.
          springingBack.current = setTimeout(() => scale.set(withSpring(1)), TIME_TO_SHRINK)
          onPressOut?.(event)
        }}
      />
    </Animated.View>
  )
}
