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
  /** The height of the style also rounds the ends of the bar. */
  style?: StyleProp<ViewStyle>
}

const AnimatedLinearGradient = Animated.createAnimatedComponent(LinearGradient)

/** A placeholder for text that is loading: a bar with light bands sliding through it. */
export function SkeletonView({style}: SkeletonViewProps) {
  const theme = useTheme()
  const bands = [theme['skeleton/start'], theme['skeleton/stop']] as const
  const translateX = useSharedValue(0)
  const animatedStyle = useAnimatedStyle(() => ({transform: [{translateX: translateX.get()}]}))

  const slide = (gradientWidth: number) => {
    cancelAnimation(translateX)
    translateX.set(0)
    // There the gradient has the same colour as at its start, so the jump back is invisible.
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
  // Turned round, because the gradient slides to the left and the light should move to the right.
  bar: {width: '100%', height: 8, overflow: 'hidden', transform: [{rotate: '180deg'}]},
  gradient: {width: '1500%', height: '100%'},
})
