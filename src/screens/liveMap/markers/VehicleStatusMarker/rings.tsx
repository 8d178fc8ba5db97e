import {useState} from 'react'
import Animated, {css} from 'react-native-reanimated'
import Svg, {Path} from 'react-native-svg'

import {useMarkerDrawing} from '@/components/Map/markerDrawing'
import {now} from '@/platform/clock/clock'
import {useTheme} from '@/themes/useTheme'

const PULSE = 2000

interface PulsatingCircleProps {
  size: number
  /** Whether a text stands beside it, which the ring must not reach. */
  isBesideText: boolean
}

/** A ring that repeatedly grows and fades. All rings are in step. */
export function PulsatingCircle({isBesideText, size}: PulsatingCircleProps) {
  const theme = useTheme()
  useMarkerDrawing(null, Number.POSITIVE_INFINITY)
  const [phase] = useState(() => now() % PULSE)
  return (
    <Animated.View
      style={[
        moving.pulse,
        isBesideText && moving.pulseBesideText,
        {
          animationDelay: -phase,
          width: size,
          height: size,
          borderRadius: size / 2,
          backgroundColor: theme['generic/green'],
        },
      ]}
    />
  )
}

/** A trail that runs in circles. */
export function SpinningCircle({size}: {size: number}) {
  const theme = useTheme()
  useMarkerDrawing(null, Number.POSITIVE_INFINITY)
  return (
    <Animated.View style={moving.arrival}>
      <Animated.View style={moving.turn}>
        <Svg width={size} height={size} viewBox="-50 -50 100 100">
          <Path d={TRAIL} fill={theme['generic/green']} />
        </Svg>
      </Animated.View>
    </Animated.View>
  )
}

/** Three quarters of a circle that become wider towards the head. */
const TRAIL = 'M0 -50A50 50 0 1 1 -50 0A46 46 0 1 0 0 -50z'

const growTo = (scale: number) => ({
  from: {opacity: 1, transform: [{scale: 1}]},
  to: {opacity: 0, transform: [{scale}]},
})

const moving = css.create({
  pulse: {
    position: 'absolute',
    pointerEvents: 'none',
    animationName: growTo(2),
    animationDuration: PULSE,
    animationIterationCount: 'infinite',
  },
  pulseBesideText: {animationName: growTo(1.4)},
  arrival: {
    position: 'absolute',
    opacity: 0.8,
    animationName: {from: {transform: [{scale: 0}]}, to: {transform: [{scale: 1}]}},
    animationDuration: 300,
  },
  turn: {
    animationName: {
      from: {transform: [{rotate: '0deg'}]},
      to: {transform: [{rotate: '360deg'}]},
    },
    animationDuration: 1750,
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  },
})
