import {memo} from 'react'
import {useAnimatedProps} from 'react-native-reanimated'

import type {IconMarker, IconMarkersProps} from './map.types'
import {AnimatedMapMarker} from './phone/AnimatedMapMarker'
import {useGlide} from './useGlide'

/** Any number of pictures on the map. Phones draw them in the size that they have. */
export function IconMarkers({coordinateAnimationDuration = 0, markers, onPress}: IconMarkersProps) {
  return markers.map(({coordinate, id, uri}, index) => (
    <Icon
      key={id}
      id={id}
      latitude={coordinate.latitude}
      longitude={coordinate.longitude}
      uri={uri}
      zIndex={index + 1}
      duration={coordinateAnimationDuration}
      onPress={onPress}
    />
  ))
}

interface IconProps extends Omit<IconMarker, 'coordinate'> {
  latitude: number
  longitude: number
  zIndex: number
  duration: number
  onPress: IconMarkersProps['onPress']
}

const Icon = memo(function Icon({
  duration,
  id,
  latitude,
  longitude,
  onPress,
  uri,
  zIndex,
}: IconProps) {
  const glided = useGlide({latitude, longitude}, duration)
  const nativeProps = useAnimatedProps(() => ({coordinate: glided.get()}), [glided])
  return (
    <AnimatedMapMarker
      anchor={{x: 0.5, y: 0.5}}
      animatedProps={nativeProps}
      coordinate={{latitude, longitude}}
      icon={{uri}}
      onPress={() => onPress?.(id)}
      tracksInfoWindowChanges={false}
      tracksViewChanges={false}
      zIndex={zIndex}
    />
  )
})
