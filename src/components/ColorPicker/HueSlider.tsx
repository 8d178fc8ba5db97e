import {LinearGradient} from 'expo-linear-gradient'
import {type Ref, useImperativeHandle} from 'react'
import {StyleSheet} from 'react-native'
import {
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated'

import {StraightSlider} from '@/components/Slider/StraightSlider'
import {fitToScale} from '@/components/Slider/scale'
import {useTheme} from '@/themes/useTheme'

import {CursorDot} from './CursorDot'
import type {HsvColor} from './hsvColor'

export interface HueSliderHandle {
  /** In degrees. */
  setHue(hue: number): void
}

interface HueSliderProps {
  ref?: Ref<HueSliderHandle>
  color: SharedValue<HsvColor>
  width?: number
  height?: number
  cursorSize?: number
}

/** Sets the hue of a colour. */
export function HueSlider({color, cursorSize = 30, height = 13, ref, width = 200}: HueSliderProps) {
  const theme = useTheme()
  const degrees = useSharedValue(color.get().h)
  const held = useSharedValue(0)
  useImperativeHandle(ref, () => ({setHue: hue => degrees.set(fitToScale(hue, {range: CIRCLE}))}), [
    degrees,
  ])

  useAnimatedReaction(
    () => degrees.get(),
    (h, before) => {
      // Without a change of the hue, the colour stays as it is.
      if (before !== null && h !== before) color.set({...color.get(), h})
    },
  )
  const fill = useAnimatedStyle(() => ({backgroundColor: `hsl(${color.get().h}, 100%, 50%)`}))

  return (
    <StraightSlider
      label="Hue"
      value={degrees}
      range={CIRCLE}
      held={held}
      width={width}
      thumbSize={cursorSize}
      heldScale={1.75}
      heldLift={(cursorSize - height) / 2}
      thumb={<CursorDot cursorSize={cursorSize} held={held} fill={fill} />}
    >
      <LinearGradient
        colors={RAINBOW}
        start={{x: 0, y: 0}}
        end={{x: 1, y: 0}}
        style={[
          styles.track,
          {height, borderRadius: (height + 2) / 2, borderColor: theme['border/primary']},
        ]}
      />
    </StraightSlider>
  )
}

const CIRCLE = [0, 360] as const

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
})
