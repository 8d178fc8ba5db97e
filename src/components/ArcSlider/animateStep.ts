import {type SharedValue, withTiming} from 'react-native-reanimated'

import {defaultEase} from '@/components/Motion/easings'
import {fitToScale, type Range} from '@/components/Slider/scale'

/** Moves a value to the next whole number, or by several, within its range. */
export function animateStep(value: SharedValue<number>, by: number, range: Range) {
  const target = fitToScale(Math.round(value.get()) + by, {range})
  value.set(withTiming(target, {duration: 150, easing: defaultEase}))
}
