import {useImperativeHandle, useRef} from 'react'
import type {MapMarker} from 'react-native-maps'
import {useAnimatedProps} from 'react-native-reanimated'

import type {MarkerProps} from './map.types'
import {AnimatedMapMarker} from './phone/AnimatedMapMarker'
import {useGlide} from './useGlide'

const MIDDLE = {x: 0.5, y: 0.5}

/** Stands on a place of the map. */
export function Marker({
  accessibilityLabel,
  anchor = MIDDLE,
  animatedProps,
  children,
  coordinate,
  coordinateAnimationDuration = 0,
  onPress,
  opacity,
  ref,
  rotation,
  tracksViewChanges = false,
  zIndex,
}: MarkerProps) {
  const marker = useRef<MapMarker>(null)
  useImperativeHandle(ref, () => ({
    showCallout: () => marker.current?.showCallout(),
    hideCallout: () => marker.current?.hideCallout(),
  }))
  const glided = useGlide(coordinate, coordinateAnimationDuration)
  const nativeProps = useAnimatedProps(
    () => ({coordinate: glided.get(), ...animatedProps?.get()}),
    [glided, animatedProps],
  )
  return (
    <AnimatedMapMarker
      ref={marker}
      accessibilityLabel={accessibilityLabel}
      anchor={anchor}
      animatedProps={nativeProps}
      coordinate={coordinate}
      onPress={event => onPress?.({coordinate: event.nativeEvent.coordinate})}
      opacity={opacity}
      rotation={rotation}
      tracksInfoWindowChanges={false}
      tracksViewChanges={tracksViewChanges}
      zIndex={zIndex}
    >
      {children}
    </AnimatedMapMarker>
  )
}
