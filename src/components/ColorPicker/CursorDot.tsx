import {StyleSheet, type ViewProps} from 'react-native'
import Animated, {
  type AnimatedProps,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated'

/** In points: the cursors of the picker's controls. */
export const CURSOR_SIZE = 30

interface CursorDotProps {
  held: SharedValue<number>
  fill: AnimatedProps<ViewProps>['style']
}

/** Shows the picked colour under a control's cursor. It grows while the cursor is held. */
export function CursorDot({fill, held}: CursorDotProps) {
  const growing = useAnimatedStyle(() => ({transform: [{scale: 0.5 + 0.5 * held.get()}]}))
  return <Animated.View style={[styles.dot, fill, growing]} />
}

const styles = StyleSheet.create({
  dot: {width: CURSOR_SIZE - 4, height: CURSOR_SIZE - 4, borderRadius: 999},
})
