import type {ReactNode} from 'react'
import {View} from 'react-native'
import {GestureDetector} from 'react-native-gesture-handler'
import {type SharedValue, useAnimatedStyle, useDerivedValue} from 'react-native-reanimated'

import {AdjustableView} from './AdjustableView'
import {SliderThumb} from './SliderThumb'
import {fitToScale, keyStep, type Scale} from './scale'
import {type ThumbSpring, thumbOffset, thumbSpring, useThumbGesture} from './useThumbGesture'

interface StraightSliderProps extends Scale {
  label: string
  /** The caller's, who follows it in animations and reads it when it is needed. */
  value: SharedValue<number>
  /** Follows how far the thumb is picked up: from 0 to 1. */
  held: SharedValue<number>
  /** What arrow keys and screen readers do instead of going on by `step`. */
  onStep?: (steps: number) => void
  /** A worklet that puts a value into words for screen readers. */
  describe?: (value: number) => string
  width: number
  thumbSize: number
  /** How the thumb looks while it is held. */
  heldScale?: number
  heldLift?: number
  springConfig?: ThumbSpring
  /** What lies in or over the thumb and moves with it. */
  thumb?: ReactNode
  /** The track, centred behind the thumb. */
  children: ReactNode
}

/** A finger finds a smaller thumb too. */
const TOUCH_HEIGHT = 36

/** Sets a number along a line. */
export function StraightSlider({
  children,
  describe,
  held,
  heldLift = 0,
  heldScale = 1.25,
  label,
  onStep,
  range,
  springConfig = thumbSpring,
  step,
  thumb,
  thumbSize,
  value,
  width,
}: StraightSliderProps) {
  const scale = {range, step}
  const gesture = useThumbGesture({
    x: {...scale, value, length: width},
    thumbSize,
    held,
    springConfig,
  })
  const place = useAnimatedStyle(() => ({
    transform: [
      {translateX: thumbOffset(value.get(), range, width - thumbSize)},
      {translateY: -heldLift * held.get()},
      {scale: 1 + (heldScale - 1) * held.get()},
    ],
  }))
  const margin = Math.max(0, (TOUCH_HEIGHT - thumbSize) / 2)
  const text = useDerivedValue(() => describe?.(fitToScale(value.get(), scale)))
  return (
    <AdjustableView
      label={label}
      range={range}
      value={value}
      text={text}
      onStep={(across, up) => {
        if (onStep) onStep(across + up)
        else value.set(fitToScale(value.get() + (across + up) * keyStep(scale), scale))
      }}
      // A hundred steps are too many to swipe through.
      stepsPerSwipe={step || onStep ? 1 : 5}
    >
      <GestureDetector gesture={gesture}>
        <View
          style={{
            width,
            height: thumbSize + 2 * margin,
            marginVertical: -margin,
            justifyContent: 'center',
          }}
        >
          {children}
          <SliderThumb size={thumbSize} style={[{top: margin, left: 0}, place]}>
            {thumb}
          </SliderThumb>
        </View>
      </GestureDetector>
    </AdjustableView>
  )
}
