import {MapPolyline} from 'react-native-maps'
import Animated, {processColor, useAnimatedProps} from 'react-native-reanimated'

import type {AnimatedPolylineProps} from './map.types'

const AnimatedMapPolyline = Animated.createAnimatedComponent(MapPolyline)

/** A short line that changes in every frame. */
export function AnimatedPolyline({line, strokeWidth}: AnimatedPolylineProps) {
  // These go to the phone's own line, which takes a colour as a number.
  const nativeProps = useAnimatedProps((): object => {
    const {coordinates, strokeColor} = line.get()
    return {coordinates: [...coordinates], strokeColor: processColor(strokeColor)}
  }, [line])
  return (
    <AnimatedMapPolyline coordinates={[]} strokeWidth={strokeWidth} animatedProps={nativeProps} />
  )
}
