import {StyleSheet, type ViewProps} from 'react-native'
import Animated, {
  type AnimatedProps,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated'

interface CursorDotProps {
  cursorSize: number
  held: SharedValue<number>
  fill: AnimatedProps<ViewProps>['style']
}

/** Shows the picked colour under a control's cursor. It grows while the cursor is held. */
export function CursorDot({cursorSize, fill, held}: CursorDotProps) {
  const growing = useAnimatedStyle(() => ({transform: [{scale: 0.5 + 0.5 * held.get()}]}))
  const size = cursorSize - 4
  return <Animated.View style={[styles.dot, {width: size, height: size}, fill, growing]} />
}

const styles = StyleSheet.create({dot: {borderRadius: 999}})
