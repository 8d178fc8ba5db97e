/*
 * Draws a field in which one cursor sets two parts of a colour. Its position is held in two shared
 * values from 0 to 1, read from the colour at mount and then moved by the gesture, by
 * accessibility steps or through the handle. One reaction copies a change of either into the
 * shared colour. The colour is not copied back, so other code has to use the handle to move the
 * cursor.
 */
import {type Ref, useImperativeHandle} from 'react'
import {StyleSheet} from 'react-native'
import {GestureDetector} from 'react-native-gesture-handler'
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
} from 'react-native-reanimated'

import {EasedGradient} from '@/components/Gradient/EasedGradient'
import {easeOut} from '@/components/Motion/easings'
import {AdjustableView} from '@/components/Slider/AdjustableView'
import {SliderThumb} from '@/components/Slider/SliderThumb'
import {fitToScale, keyStep} from '@/components/Slider/scale'
import {thumbOffset, useThumbGesture} from '@/components/Slider/useThumbGesture'
import {useTheme} from '@/themes/useTheme'

import {CURSOR_SIZE, CursorDot} from './CursorDot'
import {type HsvColor, hsvToHslStringWorklet} from './hsvColor'

export interface ShadePadHandle {
  setSaturation(saturation: number): void
  /** Sets the value (brightness) of the HSV model. */
  setLightness(value: number): void
}

interface ShadePadProps {
  ref?: Ref<ShadePadHandle>
  color: SharedValue<HsvColor>
  width: number
  height: number
}

/** Sets the saturation of a colour, from left to right, and its brightness, upwards. */
export function ShadePad({color, height, ref, width}: ShadePadProps) {
  const theme = useTheme()
  const x = useSharedValue(color.get().s)
  // Screen positions count downwards, so this is the brightness turned over: v = 1 gives 0, the
  // top edge, and v = 0.25 gives 0.75.
  const y = useSharedValue(1 - color.get().v)
  const held = useSharedValue(0)
  const gesture = useThumbGesture({
    x: {...PART, value: x, length: width},
    y: {...PART, value: y, length: height},
    thumbSize: CURSOR_SIZE,
    held,
  })
  // setLightness has to turn its value over in the same way as y above, or a swatch would put the
  // cursor at the mirrored height.
  useImperativeHandle(
    ref,
    () => ({
      setSaturation: saturation => x.set(fitToScale(saturation, PART)),
      setLightness: value => y.set(fitToScale(1 - value, PART)),
    }),
    [x, y],
  )

  useAnimatedReaction(
    () => ({s: x.get(), v: 1 - y.get()}),
    (chosen, before) => {
      // Without a change by the user, the colour stays as it is.
      if (before === null || (chosen.s === before.s && chosen.v === before.v)) return
      // Hue and opacity come from the current colour. The hue thus survives a drag into black,
      // white or grey, where it could not be recovered from the colour's hex code.
      color.set({...color.get(), ...chosen})
    },
  )

  // The cursor's own size is taken off its path: a pad 290 points wide leaves it 260 to travel.
  // Its scale multiplies with that of the dot inside, so as held goes from 0 to 1 the dot grows
  // from 0.5 to 1.75 times its size.
  const cursor = useAnimatedStyle(() => ({
    transform: [
      {translateX: thumbOffset(x.get(), PART.range, width - CURSOR_SIZE)},
      {translateY: thumbOffset(y.get(), PART.range, height - CURSOR_SIZE)},
      {scale: 1 + 0.75 * held.get()},
    ],
  }))
  // This is the ground under both gradients. White fades out to the right and black fades out
  // upwards, so the pure hue shows at the top right, where saturation and brightness are both 1.
  const hue = useAnimatedStyle(() => ({backgroundColor: `hsl(${color.get().h}, 100%, 50%)`}))
  const fill = useAnimatedStyle(() => ({backgroundColor: hsvToHslStringWorklet(color.get())}))

  const saturation = useDerivedValue(() => x.get() * 100)
  // The adjustable value can hold only the saturation, so the text gives both parts: x = 0.4 and y
  // = 0.25 read as "40%, 75%".
  const text = useDerivedValue(
    () => `${Math.round(x.get() * 100)}%, ${Math.round((1 - y.get()) * 100)}%`,
  )

  return (
    <AdjustableView
      label="Saturation and brightness"
      range={[0, 100]}
      value={saturation}
      text={text}
      onStep={(across, up) => {
        x.set(fitToScale(x.get() + across * keyStep(PART), PART))
        // Subtracted because y counts from the top: a step up makes the colour brighter.
        y.set(fitToScale(y.get() - up * keyStep(PART), PART))
      }}
      stepsPerSwipe={5}
    >
      <GestureDetector gesture={gesture}>
        <Animated.View style={{width, height}}>
          <Animated.View style={[styles.surface, {borderColor: theme['border/primary']}, hue]}>
            <EasedGradient
              {...WHITE}
              start={{x: 0, y: 0}}
              end={{x: 1, y: 0}}
              style={StyleSheet.absoluteFill}
            />
            <EasedGradient
              {...BLACK}
              start={{x: 0, y: 1}}
              end={{x: 0, y: 0}}
              style={StyleSheet.absoluteFill}
            />
          </Animated.View>
          <SliderThumb size={CURSOR_SIZE} style={cursor}>
            <CursorDot held={held} fill={fill} />
          </SliderThumb>
        </Animated.View>
      </GestureDetector>
    </AdjustableView>
  )
}

const PART = {range: [0, 1]} as const

// Both gradients end in their own colour with opacity 0: `transparent` is black, and would add grey.
const WHITE = {
  colorStops: {0: {color: '#ffffff'}, 1: {color: '#ffffff00'}},
  easing: easeOut,
  extraColorStopsPerTransition: 16,
}
const BLACK = {
  colorStops: {0: {color: '#000000ee'}, 1: {color: '#00000000'}},
  easing: Easing.bezierFn(0.59, 0.575, 0.565, 1),
  extraColorStopsPerTransition: 16,
}

const styles = StyleSheet.create({
  surface: {
    flex: 1,
    overflow: 'hidden',
    borderRadius: 15,
    borderWidth: StyleSheet.hairlineWidth,
  },
})
