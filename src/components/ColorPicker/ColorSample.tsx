/*
 * Draws a bar, as wide as the picker, filled with the colour in a shared value. The fill is worked
 * out in an animated style, so it follows the controls without a React render.
 */
import {StyleSheet, type ViewProps} from 'react-native'
import Animated, {type SharedValue, useAnimatedStyle} from 'react-native-reanimated'

import {useTheme} from '@/themes/useTheme'

import {type HsvColor, hsvToHslStringWorklet} from './hsvColor'
import {useColorPickerWidth} from './useColorPickerWidth'

interface ColorSampleProps extends ViewProps {
  color: SharedValue<HsvColor>
}

/** Shows the picked colour. */
export function ColorSample({color, style, ...props}: ColorSampleProps) {
  const theme = useTheme()
  const width = useColorPickerWidth()
  // Opacity is not shown: the text holds only hue, saturation and lightness.
  const fill = useAnimatedStyle(() => ({backgroundColor: hsvToHslStringWorklet(color.get())}))
  return (
    <Animated.View
      {...props}
      style={[styles.bar, {width, borderColor: theme['border/primary']}, fill, style]}
    />
  )
}

const styles = StyleSheet.create({
  bar: {height: 80, borderRadius: 8, borderWidth: StyleSheet.hairlineWidth},
})
