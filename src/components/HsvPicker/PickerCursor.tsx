import type {ComponentProps} from 'react'
import {StyleSheet} from 'react-native'
import Animated, {type SharedValue, useAnimatedStyle} from 'react-native-reanimated'

import {useTheme} from '@/themes/useTheme'

type AnimatedStyle = ComponentProps<typeof Animated.View>['style']

interface PickerCursorProps {
  size: number
  /** Where it is, and how it looks while it is held. */
  style: AnimatedStyle
  /** The colour of the dot in it. */
  fill: AnimatedStyle
  held: SharedValue<number>
}

/** The disc that the user drags. */
export function PickerCursor({fill, held, size, style}: PickerCursorProps) {
  const theme = useTheme()
  const growing = useAnimatedStyle(() => ({transform: [{scale: 0.5 + 0.5 * held.get()}]}))
  return (
    <Animated.View
      style={[
        styles.disc,
        circle(size),
        {
          backgroundColor: theme['selectable/toggle/handle'],
          boxShadow: `0 1px 2px ${theme['generic/black']}33`,
        },
        style,
      ]}
    >
      <Animated.View style={[circle(size - 4), fill, growing]} />
    </Animated.View>
  )
}

const circle = (diameter: number) => ({
  width: diameter,
  height: diameter,
  borderRadius: diameter / 2,
})

const styles = StyleSheet.create({
  disc: {position: 'absolute', alignItems: 'center', justifyContent: 'center'},
})
