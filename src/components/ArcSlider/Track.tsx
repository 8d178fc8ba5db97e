import {StyleSheet, View} from 'react-native'
import Animated, {interpolate, type SharedValue, useAnimatedProps} from 'react-native-reanimated'
import Svg, {Path} from 'react-native-svg'

import type {Range} from '@/components/Slider/scale'
import {useTheme} from '@/themes/useTheme'

import {ARC_STROKE_WIDTH, heightOfArc, outlineOfArc} from './arc'
import {useArcWidth} from './arcWidth'

interface TrackProps {
  /** Each end is a fraction of the arc, or an animated value together with its range. */
  startValue?: number | SharedValue<number>
  startValueRange?: Range
  startMovementRange?: Range
  endValue?: number | SharedValue<number>
  endValueRange?: Range
  fillColor?: string
}

const AnimatedPath = Animated.createAnimatedComponent(Path)
const WHOLE: Range = [0, 1]

/** A coloured part of the arc. */
export function Track({
  endValue = 1,
  endValueRange = WHOLE,
  fillColor,
  startMovementRange = WHOLE,
  startValue = 0,
  startValueRange = WHOLE,
}: TrackProps) {
  const theme = useTheme()
  const width = useArcWidth()
  const height = heightOfArc(width)
  const outline = useAnimatedProps(() => ({
    d: outlineOfArc(
      width,
      fractionOf(startValue, startValueRange, startMovementRange),
      fractionOf(endValue, endValueRange, WHOLE),
    ),
  }))
  return (
    <View style={styles.layer}>
      <Svg width={width} height={height}>
        <AnimatedPath
          animatedProps={outline}
          fill="none"
          stroke={fillColor ?? theme['generic/blue']}
          strokeWidth={ARC_STROKE_WIDTH}
          strokeLinecap="round"
        />
      </Svg>
    </View>
  )
}

const fractionOf = (value: number | SharedValue<number>, from: Range, to: Range) => {
  'worklet'
  return typeof value === 'number' ? value : interpolate(value.get(), from, to)
}

const styles = StyleSheet.create({
  layer: {position: 'absolute', top: 0, left: 0, pointerEvents: 'none'},
})
