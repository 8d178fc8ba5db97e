import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import Animated, {
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated'

import {defaultEase} from '@/components/Motion/easings'
import {useTheme} from '@/themes/useTheme'

import {BouncyButton} from './BouncyButton'
import {type HsvColor, hsvToHex, isSameColorWorklet} from './hsvColor'

export interface HsvSwatchButtonViewProps {
  hsvObject: HsvColor
  animatedSelectedHsvObject: SharedValue<HsvColor>
  onPress?: () => void
  /** Its width and height are those of the swatch. */
  style: StyleProp<ViewStyle>
  /** The name of the colour. */
  accessibilityLabel?: string
}

const RING_WIDTH = 3
const RING_GAP = 2.5

/** A round sample of a colour, with a ring around it while it is picked. */
export function HsvSwatchButtonView({
  accessibilityLabel,
  animatedSelectedHsvObject: selected,
  hsvObject,
  onPress,
  style,
}: HsvSwatchButtonViewProps) {
  const theme = useTheme()
  const color = hsvToHex(hsvObject)
  const wasSelected = isSameColorWorklet(selected.get(), hsvObject)
  const ringOpacity = useSharedValue(wasSelected ? 1 : 0)
  const ringScale = useSharedValue(wasSelected ? 1 : 0.5)

  useAnimatedReaction(
    () => isSameColorWorklet(selected.get(), hsvObject),
    (isSelected, before) => {
      if (before === null || isSelected === before) return
      ringOpacity.set(withTiming(isSelected ? 1 : 0, {duration: 250, easing: defaultEase}))
      ringScale.set(withSpring(isSelected ? 1 : 0.5))
    },
    [hsvObject],
  )
  const ring = useAnimatedStyle(() => ({
    opacity: ringOpacity.get(),
    transform: [{scale: ringScale.get()}],
  }))
  const outline = {borderWidth: StyleSheet.hairlineWidth, borderColor: theme['border/primary']}

  return (
    <View style={style}>
      <Animated.View style={[styles.ring, outline, ring]}>
        <View style={[styles.stroke, {borderColor: color}]} />
      </Animated.View>
      <BouncyButton
        accessibilityLabel={accessibilityLabel ?? color}
        onPress={onPress}
        style={StyleSheet.absoluteFill}
      >
        <View style={[styles.disc, outline, {backgroundColor: color}]} />
      </BouncyButton>
    </View>
  )
}

const styles = StyleSheet.create({
  ring: {
    position: 'absolute',
    inset: -RING_WIDTH - RING_GAP,
    borderRadius: 999,
    pointerEvents: 'none',
  },
  stroke: {flex: 1, borderRadius: 999, borderWidth: RING_WIDTH},
  disc: {width: '100%', height: '100%', borderRadius: 999},
})
