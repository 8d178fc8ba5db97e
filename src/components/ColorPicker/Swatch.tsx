/*
 * Draws a colour as a round button, with a ring that shows while the shared picked colour matches
 * it. A press does not write to that colour: it moves the slider and the pad through pickColor,
 * and their reactions change it. The ring reacts to the colour and not to the press, so it also
 * appears or goes when a drag reaches or leaves this swatch's colour.
 */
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
import {playHaptic} from '@/platform/haptics/haptics'
import {useTheme} from '@/themes/useTheme'

import {BouncyButton} from './BouncyButton'
import {type HsvColor, hsvToHex, isSameColorWorklet} from './hsvColor'
import {type PickerHandles, pickColor} from './pickerHandles'

interface SwatchProps extends PickerHandles {
  name: string
  color: HsvColor
  picked: SharedValue<HsvColor>
  /** Its width and height are those of the swatch. */
  style: StyleProp<ViewStyle>
}

/**
 * The ring lies outside the swatch without taking room in the row: an inset of -3 - 2.5 = -5.5
 * makes it 11 points wider and higher than the disc.
 */
const RING_WIDTH = 3
const RING_GAP = 2.5

/** A round sample of a colour, which picks it. It has a ring around it while it is picked. */
export function Swatch({color, hueSliderRef, name, picked, shadePadRef, style}: SwatchProps) {
  const theme = useTheme()
  const hex = hsvToHex(color)
  // Used only for the first state of the ring, so a swatch that is picked from the start shows it
  // without an animation. Later renders do not reset the shared values.
  const wasSelected = isSameColorWorklet(picked.get(), color)
  const ringOpacity = useSharedValue(wasSelected ? 1 : 0)
  const ringScale = useSharedValue(wasSelected ? 1 : 0.5)

  useAnimatedReaction(
    () => isSameColorWorklet(picked.get(), color),
    (isSelected, before) => {
      // The colour changes many times during a drag. Only a switch between picked and not picked
      // may start an animation, or the ring would start again at every move.
      if (before === null || isSelected === before) return
      ringOpacity.set(withTiming(isSelected ? 1 : 0, {duration: 250, easing: defaultEase}))
      ringScale.set(withSpring(isSelected ? 1 : 0.5))
    },
    [color],
  )
  const ring = useAnimatedStyle(() => ({
    opacity: ringOpacity.get(),
    transform: [{scale: ringScale.get()}],
  }))
  const outline = {borderWidth: StyleSheet.hairlineWidth, borderColor: theme['border/primary']}

  return (
    <View style={style}>
      <Animated.View style={[styles.ring, outline, ring]}>
        <View style={[styles.stroke, {borderColor: hex}]} />
      </Animated.View>
      <BouncyButton
        accessibilityLabel={name}
        onPress={() => {
          playHaptic('light')
          pickColor({hueSliderRef, shadePadRef}, color)
        }}
        style={StyleSheet.absoluteFill}
      >
        <View style={[styles.disc, outline, {backgroundColor: hex}]} />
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
