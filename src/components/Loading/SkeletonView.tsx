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
  startColor?: string
  stopColor?: string
  direction?: 'forward' | 'backward'
  /** A record's height rounds the ends of the bar too. */
  style?: StyleProp<ViewStyle>
}

const AnimatedLinearGradient = Animated.createAnimatedComponent(LinearGradient)

/** A bar with bands of light sliding through it, where a text will appear. */
export function SkeletonView({
  direction = 'forward',
  startColor,
  stopColor,
  style,
}: SkeletonViewProps) {
  const theme = useTheme()
  const bands = [
    startColor ?? theme['skeleton/start'],
    stopColor ?? theme['skeleton/stop'],
  ] as const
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
    <View
      aria-hidden
      style={[
        styles.bar,
        {borderRadius: heightOf(style) ?? 8},
        direction === 'forward' && {transform: [{rotate: '180deg'}]},
        style,
      ]}
    >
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
  bar: {width: '100%', height: 8, overflow: 'hidden'},
  gradient: {width: '1500%', height: '100%'},
})
