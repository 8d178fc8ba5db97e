import {type Ref, useImperativeHandle} from 'react'
import {StyleSheet} from 'react-native'
import {GestureDetector} from 'react-native-gesture-handler'
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated'

import {EasedGradient} from '@/components/Gradient/EasedGradient'
import {easeOut} from '@/components/Motion/easings'
import {useTheme} from '@/themes/useTheme'

import {AdjustableView} from './AdjustableView'
import {type HsvColor, hsvToHslStringWorklet} from './hsvColor'
import {PickerCursor} from './PickerCursor'
import {clamp, type PickerSpring, usePickerGesture} from './usePickerGesture'

export interface SvPickerHandle {
  setSaturation(saturation: number): void
  /** The value of the HSV model. */
  setLightness(value: number): void
}

interface SvPickerProps {
  ref?: Ref<SvPickerHandle>
  animatedSelectedHsvObject: SharedValue<HsvColor>
  springConfig: PickerSpring
  width?: number
  height?: number
  cursorSize?: number
}

/** Sets how strong a colour is, across, and how bright, upwards. */
export function SvPicker({
  animatedSelectedHsvObject: color,
  cursorSize = 30,
  height = 200,
  ref,
  springConfig,
  width = 200,
}: SvPickerProps) {
  const theme = useTheme()
  const x = useSharedValue(color.get().s)
  const y = useSharedValue(1 - color.get().v)
  const {gesture, held} = usePickerGesture({x, y, width, height, cursorSize, springConfig})
  useImperativeHandle(
    ref,
    () => ({
      setSaturation: saturation => x.set(clamp(saturation)),
      setLightness: value => y.set(clamp(1 - value)),
    }),
    [x, y],
  )

  useAnimatedReaction(
    () => ({s: clamp(x.get()), v: 1 - clamp(y.get())}),
    (chosen, before) => {
      // Showing the pad changes nothing.
      if (before === null || (chosen.s === before.s && chosen.v === before.v)) return
      color.set({...color.get(), ...chosen})
    },
  )

  const cursor = useAnimatedStyle(() => ({
    transform: [
      {translateX: clamp(x.get()) * (width - cursorSize)},
      {translateY: clamp(y.get()) * (height - cursorSize)},
      {scale: 1 + 0.75 * held.get()},
    ],
  }))
  const hue = useAnimatedStyle(() => ({backgroundColor: `hsl(${color.get().h}, 100%, 50%)`}))
  const fill = useAnimatedStyle(() => ({backgroundColor: hsvToHslStringWorklet(color.get())}))

  const describe = () => {
    'worklet'
    const [saturation, brightness] = [clamp(x.get()), 1 - clamp(y.get())]
    return `${Math.round(saturation * 100)}%, ${Math.round(brightness * 100)}%`
  }

  return (
    <AdjustableView
      label="Saturation and brightness"
      value={x}
      max={100}
      describe={describe}
      onStep={(across, up) => {
        x.set(clamp(x.get() + across))
        y.set(clamp(y.get() - up))
      }}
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
          <PickerCursor size={cursorSize} held={held} style={cursor} fill={fill} />
        </Animated.View>
      </GestureDetector>
    </AdjustableView>
  )
}

// Both end in their own colour without opacity: `transparent` is black, and would grey the way there.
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
