/*
 * Draws a rainbow track with a thumb whose position, in degrees, drives the hue of a shared
 * colour. The degrees are taken from the colour once, at mount; after that a reaction copies each
 * change of them into the colour. Nothing copies the other way, so code that wants another hue has
 * to call setHue to keep thumb and colour together.
 */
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

import {CURSOR_SIZE, CursorDot} from './CursorDot'
import type {HsvColor} from './hsvColor'

const HEIGHT = 13

export interface HueSliderHandle {
  /** In degrees. */
  setHue(hue: number): void
}

interface HueSliderProps {
  ref?: Ref<HueSliderHandle>
  color: SharedValue<HsvColor>
  width: number
}

/** Sets the hue of a colour. */
export function HueSlider({color, ref, width}: HueSliderProps) {
  const theme = useTheme()
  const degrees = useSharedValue(color.get().h)
  const held = useSharedValue(0)
  useImperativeHandle(ref, () => ({setHue: hue => degrees.set(fitToScale(hue, {range: CIRCLE}))}), [
    degrees,
  ])

  // The record is replaced with its other parts kept: a move from 0 to 210 degrees turns {h: 0, s:
  // 1, v: 1, a: 1} into {h: 210, s: 1, v: 1, a: 1}.
  useAnimatedReaction(
    () => degrees.get(),
    (h, before) => {
      // Without a change of the hue, the colour stays as it is.
      if (before !== null && h !== before) color.set({...color.get(), h})
    },
  )
  // Shows the pure hue, even while the picked colour itself is grey or black.
  const fill = useAnimatedStyle(() => ({backgroundColor: `hsl(${color.get().h}, 100%, 50%)`}))

  return (
    <StraightSlider
      label="Hue"
      value={degrees}
      range={CIRCLE}
      held={held}
      width={width}
      thumbSize={CURSOR_SIZE}
      heldScale={1.75}
      heldLift={(CURSOR_SIZE - HEIGHT) / 2}
      thumb={<CursorDot held={held} fill={fill} />}
    >
      <LinearGradient
        colors={RAINBOW}
        start={{x: 0, y: 0}}
        end={{x: 1, y: 0}}
        style={[styles.track, {borderColor: theme['border/primary']}]}
      />
    </StraightSlider>
  )
}

const CIRCLE = [0, 360] as const

/**
 * The stops lie 60 degrees apart, with green at 120 and blue at 240. Red stands at both ends
 * because the circle closes there.
 */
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
  track: {
    height: HEIGHT,
    overflow: 'hidden',
    borderRadius: (HEIGHT + 2) / 2,
    borderWidth: StyleSheet.hairlineWidth,
  },
})
