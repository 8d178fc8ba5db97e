import {MapPolyline} from 'react-native-maps'
import Animated, {useAnimatedProps, useDerivedValue} from 'react-native-reanimated'

import {useSharedState} from '@/components/Motion/useSharedState'

import type {AnimatedPolylineProps} from './map.types'

const AnimatedMapPolyline = Animated.createAnimatedComponent(MapPolyline)

/** A short line that changes in every frame. Its colour is drawn by React: what has been animated comes back to it as a
 * number, in which it would read another colour. */
export function AnimatedPolyline({line, strokeWidth}: AnimatedPolylineProps) {
  const strokeColor = useSharedState(useDerivedValue(() => line.get().strokeColor, [line]))
  const nativeProps = useAnimatedProps(
    (): object => ({coordinates: [...line.get().coordinates]}),
    [line],
  )
  return (
    <AnimatedMapPolyline
      coordinates={[]}
      strokeColor={strokeColor}
      strokeWidth={strokeWidth}
      animatedProps={nativeProps}
    />
  )
}
