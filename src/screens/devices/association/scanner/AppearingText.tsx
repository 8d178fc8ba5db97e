/*
 * Animates the opacity from 0 to 1 within 200 ms after mounting. A new text in the same instance
 * does not fade in again.
 */
import {useEffect} from 'react'
import Animated, {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated'

import {Text, type TextProps} from '@/components/Text/Text'

/** Text that fades in. */
export function AppearingText(props: TextProps) {
  const opacity = useSharedValue(0)
  useEffect(() => opacity.set(withTiming(1, {duration: 200})), [opacity])
  const style = useAnimatedStyle(() => ({opacity: opacity.get()}))
  return (
    <Animated.View style={style}>
      <Text {...props} />
    </Animated.View>
  )
}
