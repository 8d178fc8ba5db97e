import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import Animated, {
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

import {Button} from '@/components/Button/Button'
import {ButtonText} from '@/components/Button/ButtonText'
import {defaultEase} from '@/components/Motion/easings'
import {useTheme} from '@/themes/useTheme'

interface HoldButtonProps {
  /** Called once the button has been held long enough. */
  onActivate: () => void
  children: ReactNode
}

const HOLD = {
  duration: 2000,
  easing: Easing.linear,
  // With reduced motion, a tap would be enough.
  reduceMotion: ReduceMotion.Never,
}
const RELEASE = {duration: 500, easing: defaultEase}

/** A button for what must not happen by accident: it has to be held until it is filled. */
export function HoldButton({children, onActivate}: HoldButtonProps) {
  const theme = useTheme()
  const progress = useSharedValue(0)
  const fill = useAnimatedStyle(() => ({transform: [{scaleX: progress.get()}]}))
  const hold = () =>
    progress.set(
      withTiming(1, HOLD, isFull => {
        if (isFull) scheduleOnRN(onActivate)
      }),
    )
  return (
    <Button
      onPressIn={hold}
      onPressOut={() => progress.set(withTiming(0, RELEASE))}
      // Without this, a phone's browser ends the touch and opens a menu.
      onLongPress={() => {}}
      // A screen reader cannot hold a button. Android tells of an action, iOS of a tap.
      accessibilityActions={[{name: 'activate'}]}
      onAccessibilityAction={onActivate}
      onAccessibilityTap={onActivate}
      style={[styles.button, {backgroundColor: theme['generic/red']}]}
    >
      <Animated.View style={[StyleSheet.absoluteFill, styles.fill, fill]} />
      <ButtonText>{children}</ButtonText>
    </Button>
  )
}

const styles = StyleSheet.create({
  button: {alignSelf: 'center', width: '100%', marginVertical: 10, overflow: 'hidden'},
  fill: {backgroundColor: '#00000033', transformOrigin: 'left', pointerEvents: 'none'},
})
