import {StyleSheet, type ViewProps} from 'react-native'
import Animated, {type SharedValue, useAnimatedStyle} from 'react-native-reanimated'

import {useTheme} from '@/themes/useTheme'

import {type HsvColor, hsvToHslStringWorklet} from './hsvColor'
import {useHsvPickerWidth} from './useHsvPickerWidth'

interface AnimatedHsvDisplayViewProps extends ViewProps {
  animatedSelectedHsvObject: SharedValue<HsvColor>
}

/** Shows the picked colour. */
export function AnimatedHsvDisplayView({
  animatedSelectedHsvObject: color,
  style,
  ...props
}: AnimatedHsvDisplayViewProps) {
  const theme = useTheme()
  const width = useHsvPickerWidth()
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
