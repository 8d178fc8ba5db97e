import {useState} from 'react'
import Animated, {css} from 'react-native-reanimated'

import {shortestTurn} from '@/components/Motion/shortestTurn'
import {Icon} from '@/icons/Icon'
import {useTheme} from '@/themes/useTheme'

/** How long the arrow takes to another heading. */
export const TURNING_TIME = 500
/** Of the arrow, for each point of the disc that it stands on. */
const WIDTH = 0.625

interface HeadingArrowProps {
  /** Degrees clockwise from north. */
  heading: number | undefined
  size: number
}

/** Points where the vehicle is heading; there is none while nobody knows. */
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

/** Goes on beyond 360 degrees and below 0, so that the arrow never turns the long way round at north. */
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
