import {useAnimatedProps} from 'react-native-reanimated'

import {isAndroid} from '@/platform/device/operatingSystem'

import type {MarkerProps} from './map.types'
import {DrawnMarker} from './phone/DrawnMarker'
import {useGlide} from './useGlide'

const MIDDLE = {x: 0.5, y: 0.5}

/** A view at a coordinate of the map. */
export const Marker = (props: MarkerProps) => (
  // Android reads the z-index only when the marker is created, so a change needs a new one.
  <StandingMarker key={isAndroid() ? props.zIndex : undefined} {...props} />
)

function StandingMarker({
  anchor = MIDDLE,
  animatedProps,
  coordinate,
  coordinateAnimationDuration = 0,
  onPress,
  ...props
}: MarkerProps) {
  const glided = useGlide(coordinate, coordinateAnimationDuration)
  const nativeProps = useAnimatedProps(
    () => ({coordinate: glided.get(), ...animatedProps?.get()}),
    [glided, animatedProps],
  )
  return (
    <DrawnMarker
      {...props}
      anchor={anchor}
      animatedProps={nativeProps}
      coordinate={coordinate}
      onPress={event => onPress?.({coordinate: event.nativeEvent.coordinate})}
    />
  )
}
