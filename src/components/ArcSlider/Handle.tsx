import {StyleSheet, View} from 'react-native'
import {GestureDetector} from 'react-native-gesture-handler'
import Animated, {
  type SharedValue,
  useAnimatedProps,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

import {defaultEase} from '@/components/Motion/easings'
import {AdjustableView} from '@/components/Slider/AdjustableView'
import {fitToScale, keyStep, type Range} from '@/components/Slider/scale'
import {useDragGesture} from '@/components/Slider/useDragGesture'
import {AnimateableText} from '@/components/Text/AnimateableText'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {
  ARC_STROKE_WIDTH,
  fractionAtPoint,
  fractionOfValue,
  pointOnArc,
  valueAtFraction,
} from './arc'
import {useArcWidth} from './arcWidth'

interface HandleProps {
  /** The value with its unit, for screen readers. */
  label: string
  unit: string
  animatedValue: SharedValue<number>
  valueRange?: Range
  /** The part of the arc that the handle runs on. */
  movementRange?: Range
  step?: number
  /** The values that are allowed at the moment, if another handle limits them. */
  limits?: Pick<SharedValue<Range>, 'get'>
  borderColor?: string
  /** Also called when an arrow key changes the value. */
  onTouchesDown?: (value: number) => void
  /** Called after a drag. */
  onEnd?: (value: number) => void
  /** Called when the handle has stopped moving. */
  onAnimationEnd?: (value: number) => void
}

const SIZE = 50
const REST_SCALE = 0.8
const WHOLE: Range = [0, 1]

/** The handle of an arc slider, which sets a number. */
export function Handle({
  animatedValue,
  borderColor,
  label,
  limits,
  movementRange = WHOLE,
  onAnimationEnd,
  onEnd,
  onTouchesDown,
  step,
  unit,
  valueRange = WHOLE,
}: HandleProps) {
  const theme = useTheme()
  const width = useArcWidth()
  const held = useSharedValue(0)
  const origin = useSharedValue({x: 0, y: 0})
  const scale = {range: valueRange, step, movementRange}
  const moveTo = (value: number) => {
    'worklet'
    const fitted = fitToScale(value, {range: limits?.get() ?? valueRange, step})
    animatedValue.set(fitted)
    return fitted
  }

  const callListener = (listener: ((value: number) => void) | undefined) => {
    'worklet'
    if (listener) scheduleOnRN(listener, animatedValue.get())
  }
  const {gesture, isDragged} = useDragGesture({
    held,
    haptic: 'medium',
    pickUp: target => {
      'worklet'
      return withTiming(target, {duration: 200, easing: defaultEase}, finished => {
        if (finished && target === 0) callListener(onAnimationEnd)
      })
    },
    onTouch: () => {
      'worklet'
      // The value may have changed without a drag since the last one.
      origin.set(pointOnArc(width, fractionOfValue(animatedValue.get(), scale)))
      callListener(onTouchesDown)
    },
    onMove: ({translationX, translationY}) => {
      'worklet'
      const {x, y} = origin.get()
      const fraction = fractionAtPoint(width, x + translationX, y + translationY)
      moveTo(valueAtFraction(fraction, scale))
    },
    onEnd: () => {
      'worklet'
      callListener(onEnd)
    },
  })

  const place = useAnimatedStyle(() => {
    const {x, y} = pointOnArc(width, fractionOfValue(animatedValue.get(), scale))
    return {
      zIndex: isDragged.get() ? 100 : 1,
      transform: [{translateX: x - SIZE / 2}, {translateY: y - SIZE / 2}],
    }
  })
  const size = useAnimatedStyle(() => ({
    transform: [{scale: REST_SCALE + (1 - REST_SCALE) * held.get()}],
  }))
  const text = useAnimatedProps(() => ({text: String(Math.round(animatedValue.get()))}))
  const spoken = useDerivedValue(() => `${Math.round(animatedValue.get())} ${unit}`)

  const move = (steps: number) => {
    const before = animatedValue.get()
    onTouchesDown?.(before)
    const after = moveTo(before + steps * keyStep(scale))
    onAnimationEnd?.(after)
  }

  return (
    <AdjustableView
      label={label}
      range={valueRange}
      value={animatedValue}
      text={spoken}
      onStep={(across, up) => move(across + up)}
      style={[styles.handle, place]}
    >
      <GestureDetector gesture={gesture}>
        <Animated.View
          style={[styles.ring, {backgroundColor: borderColor ?? theme['generic/blue']}, size]}
        >
          <View style={[styles.disc, {backgroundColor: theme['generic/white']}]}>
            <AnimateableText
              animatedProps={text}
              style={[styles.figure, {color: theme['generic/black']}]}
            />
          </View>
        </Animated.View>
      </GestureDetector>
    </AdjustableView>
  )
}

const styles = StyleSheet.create({
  handle: {position: 'absolute', top: 0, left: 0, borderRadius: SIZE / 2},
  ring: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disc: {
    width: ARC_STROKE_WIDTH,
    height: ARC_STROKE_WIDTH,
    borderRadius: ARC_STROKE_WIDTH / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  figure: {
    fontFamily: fonts.helveticaNowBold,
    fontSize: 18,
    textAlign: 'center',
    fontVariant: ['tabular-nums'],
  },
})
