import {LinearGradient} from 'expo-linear-gradient'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated'

import {useTheme} from '@/themes/useTheme'

interface SkeletonViewProps {
  /** A record's height rounds the ends of the bar too. */
  style?: StyleProp<ViewStyle>
}

const AnimatedLinearGradient = Animated.createAnimatedComponent(LinearGradient)

/** A bar with bands of light sliding through it, where a text will appear. */
export function SkeletonView({style}: SkeletonViewProps) {
  const theme = useTheme()
  const bands = [theme['skeleton/start'], theme['skeleton/stop']] as const
  const translateX = useSharedValue(0)
  const animatedStyle = useAnimatedStyle(() => ({transform: [{translateX: translateX.get()}]}))

  const slide = (gradientWidth: number) => {
    cancelAnimation(translateX)
    translateX.set(0)
    // The gradient has the same colour there as at its start, so the jump back cannot be seen.
    const end = (gradientWidth * -8) / 9
    translateX.set(withRepeat(withTiming(end, {duration: 5000, easing: Easing.linear}), -1))
  }

  return (
    <View aria-hidden style={[styles.bar, {borderRadius: heightOf(style) ?? 8}, style]}>
      <AnimatedLinearGradient
        colors={[...bands, ...bands, ...bands, ...bands, ...bands]}
        start={{x: 0, y: 0.5}}
        end={{x: 1, y: 0.5}}
        onLayout={({nativeEvent}) => slide(nativeEvent.layout.width)}
        style={[styles.gradient, {backgroundColor: bands[0]}, animatedStyle]}
      />
    </View>
  )
}

const heightOf = (style: StyleProp<ViewStyle>) =>
  typeof style === 'object' &&
  style !== null &&
  'height' in style &&
  typeof style.height === 'number'
    ? style.height
    : undefined

const styles = StyleSheet.create({
  // The gradient slides to the left, the light as people read.
  bar: {width: '100%', height: 8, overflow: 'hidden', transform: [{rotate: '180deg'}]},
  gradient: {width: '1500%', height: '100%'},
})
