import type {ReactNode} from 'react'
import {View} from 'react-native'
import {GestureDetector} from 'react-native-gesture-handler'
import {type SharedValue, useAnimatedStyle, useDerivedValue} from 'react-native-reanimated'

import {AdjustableView} from './AdjustableView'
import {SliderThumb} from './SliderThumb'
import {fitToScale, keyStep, type Scale} from './scale'
import {thumbOffset, useThumbGesture} from './useThumbGesture'

interface StraightSliderProps extends Scale {
  label: string
  /** Owned by the caller, who can follow it in animations and read it when needed. */
  value: SharedValue<number>
  /** How far the thumb is enlarged while it is held, from 0 to 1. */
  held: SharedValue<number>
  /** Replaces the change by `step` for arrow keys and screen readers. */
  onStep?: (steps: number) => void
  /** A worklet that returns the value as text for screen readers. */
  describe?: (value: number) => string
  width: number
  thumbSize: number
  /** The scale of the thumb while it is held. */
  heldScale?: number
  heldLift?: number
  /** Drawn in or over the thumb, and moves with it. */
  thumb?: ReactNode
  /** The track behind the thumb. */
  children: ReactNode
}

/** In points, so that a smaller thumb is easy to touch too. */
const TOUCH_HEIGHT = 36

/** A slider on a straight line. */
export function StraightSlider({
  children,
  describe,
  held,
  heldLift = 0,
  heldScale = 1.25,
  label,
  onStep,
  range,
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
      // Without steps there are a hundred values, too many for single swipes.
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
