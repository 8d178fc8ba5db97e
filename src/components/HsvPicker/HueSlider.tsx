import {LinearGradient} from 'expo-linear-gradient'
import {type Ref, useImperativeHandle} from 'react'
import {StyleSheet, View} from 'react-native'
import {GestureDetector} from 'react-native-gesture-handler'
import {
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated'

import {useTheme} from '@/themes/useTheme'

import {AdjustableView} from './AdjustableView'
import type {HsvColor} from './hsvColor'
import {PickerCursor} from './PickerCursor'
import {clamp, type PickerSpring, usePickerGesture} from './usePickerGesture'

export interface HueSliderHandle {
  /** In degrees. */
  setHue(hue: number): void
}

interface HueSliderProps {
  ref?: Ref<HueSliderHandle>
  animatedSelectedHsvObject: SharedValue<HsvColor>
  springConfig: PickerSpring
  width?: number
  height?: number
  cursorSize?: number
}

/** Sets the hue of a colour. */
export function HueSlider({
  animatedSelectedHsvObject: color,
  cursorSize = 30,
  height = 13,
  ref,
  springConfig,
  width = 200,
}: HueSliderProps) {
  const theme = useTheme()
  const x = useSharedValue(color.get().h / 360)
  const {gesture, held} = usePickerGesture({
    x,
    width,
    height: cursorSize,
    cursorSize,
    springConfig,
  })
  useImperativeHandle(ref, () => ({setHue: hue => x.set(clamp(hue / 360))}), [x])

  useAnimatedReaction(
    () => clamp(x.get()) * 360,
    (h, before) => {
      // Showing the slider changes nothing.
      if (before !== null && h !== before) color.set({...color.get(), h})
    },
  )

  const cursor = useAnimatedStyle(() => ({
    transform: [
      {translateX: clamp(x.get()) * (width - cursorSize)},
      {translateY: (-held.get() * (cursorSize - height)) / 2},
      {scale: 1 + 0.75 * held.get()},
    ],
  }))
  const hue = useAnimatedStyle(() => ({backgroundColor: `hsl(${color.get().h}, 100%, 50%)`}))

  return (
    <AdjustableView
      label="Hue"
      value={x}
      max={360}
      onStep={(across, up) => x.set(clamp(x.get() + across + up))}
    >
      <GestureDetector gesture={gesture}>
        <View style={{width, height: cursorSize, justifyContent: 'center'}}>
          <LinearGradient
            colors={RAINBOW}
            start={{x: 0, y: 0}}
            end={{x: 1, y: 0}}
            style={[
              styles.track,
              {height, borderRadius: (height + 2) / 2, borderColor: theme['border/primary']},
            ]}
          />
          <PickerCursor size={cursorSize} held={held} style={[styles.start, cursor]} fill={hue} />
        </View>
      </GestureDetector>
    </AdjustableView>
  )
}

const RAINBOW = [
  '#ff0000',
  '#ffff00',
  '#00ff00',
  '#00ffff',
  '#0000ff',
  '#ff00ff',
  '#ff0000',
] as const

const styles = StyleSheet.create({
  track: {overflow: 'hidden', borderWidth: StyleSheet.hairlineWidth},
  start: {top: 0, left: 0},
})
