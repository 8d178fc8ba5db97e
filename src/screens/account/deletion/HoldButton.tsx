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
  /** Called once the button has been held for as long as it takes. */
  onActivate: () => void
  children: ReactNode
}

const HOLD = {
  duration: 2000,
  easing: Easing.linear,
  // For who has no animations, a tap would do.
  reduceMotion: ReduceMotion.Never,
}
const RELEASE = {duration: 500, easing: defaultEase}

/** For what must not happen by accident: it fills while it is held, and drains when it is let go. */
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
      // Without it, the browser of a phone ends the touch to open a menu.
      onLongPress={() => {}}
      // A screen reader cannot hold it.
      accessibilityActions={[{name: 'activate'}]}
      onAccessibilityAction={onActivate}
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
