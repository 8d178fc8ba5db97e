import {MapPolyline} from 'react-native-maps'
import Animated, {processColor, useAnimatedProps} from 'react-native-reanimated'
import {isRNRuntime} from 'react-native-worklets'

import type {AnimatedPolylineProps} from './map.types'

const AnimatedMapPolyline = Animated.createAnimatedComponent(MapPolyline)

/** A short line that changes in every frame. */
export function AnimatedPolyline({line, strokeWidth}: AnimatedPolylineProps) {
  const nativeProps = useAnimatedProps((): object => {
    const {coordinates, strokeColor} = line.get()
    return {
      coordinates: [...coordinates],
      // The phone's own line expects colours as numbers. React converts the first one.
      strokeColor: isRNRuntime() ? strokeColor : processColor(strokeColor),
    }
  }, [line])
  return (
    <AnimatedMapPolyline coordinates={[]} strokeWidth={strokeWidth} animatedProps={nativeProps} />
  )
}
