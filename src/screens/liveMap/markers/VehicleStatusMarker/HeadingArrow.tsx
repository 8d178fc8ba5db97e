import {useState} from 'react'
import Animated, {css} from 'react-native-reanimated'

import {shortestTurn} from '@/components/Motion/shortestTurn'
import {Icon} from '@/icons/Icon'
import {useTheme} from '@/themes/useTheme'

/** In milliseconds: the duration of the arrow's turn. */
export const TURNING_TIME = 500
/** The width of the arrow, relative to the disc. */
const WIDTH = 0.625

interface HeadingArrowProps {
  /** Degrees clockwise from north. */
  heading: number | undefined
  size: number
}

/** Points in the vehicle's direction; hidden while that is unknown. */
export function HeadingArrow({heading, size}: HeadingArrowProps) {
  const theme = useTheme()
  const rotation = useContinuousRotation(heading)
  if (rotation === undefined) return null
  return (
    <Animated.View
      style={[turning.arrow, {transform: [{translateY: -0.5}, {rotate: `${rotation}deg`}]}]}
    >
      <Icon name="headingArrow" size={size * WIDTH} color={theme['generic/white']} />
    </Animated.View>
  )
}

/** Continues beyond 360 degrees and below 0, so that the arrow never turns the long way round. */
function useContinuousRotation(heading: number | undefined) {
  const [rotation, setRotation] = useState(heading)
  const isPointing = heading !== undefined && rotation !== undefined
  const next = isPointing ? rotation + shortestTurn(rotation, heading) : heading
  if (next !== rotation) setRotation(next)
  return next
}

const turning = css.create({
  arrow: {transitionProperty: 'transform', transitionDuration: TURNING_TIME},
})
