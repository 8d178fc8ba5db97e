import {memo, useEffect, useRef, useState} from 'react'
import {useAnimatedProps, useSharedValue} from 'react-native-reanimated'
import {shallowEqual} from 'react-redux'

import type {Coordinate, IconMarker, IconMarkersProps} from './map.types'
import {AnimatedMapMarker} from './phone/AnimatedMapMarker'
import {glideTo} from './useGlide'

type Move = (to: Coordinate) => void

/** Any number of pictures on the map. Phones draw them in the size that they have. A picture that moves is not
 * drawn anew: of a thousand vehicles some have always just reported. */
export function IconMarkers({coordinateAnimationDuration = 0, markers, onPress}: IconMarkersProps) {
  const [moves] = useState(() => new Map<string, Move>())
  useEffect(() => {
    for (const {coordinate, id} of markers) moves.get(id)?.(coordinate)
  }, [markers, moves])
  return markers.map((marker, index) => (
    <Icon
      key={marker.id}
      {...marker}
      moves={moves}
      zIndex={index + 1}
      duration={coordinateAnimationDuration}
      onPress={onPress}
    />
  ))
}

interface IconProps extends IconMarker {
  /** How to move each picture that is drawn. */
  moves: Map<string, Move>
  zIndex: number
  duration: number
  onPress: IconMarkersProps['onPress']
}

const isDrawnAlike = (before: IconProps, next: IconProps) =>
  shallowEqual({...before, coordinate: null}, {...next, coordinate: null})

const Icon = memo(function Icon({
  coordinate,
  duration,
  id,
  moves,
  onPress,
  uri,
  zIndex,
}: IconProps) {
  const place = useSharedValue(coordinate)
  const target = useRef(coordinate)
  useEffect(() => {
    moves.set(id, to => {
      if (to === target.current) return
      target.current = to
      place.set(glideTo(to, duration))
    })
    return () => {
      moves.delete(id)
    }
  }, [duration, id, moves, place])
  const nativeProps = useAnimatedProps(() => ({coordinate: place.get()}), [place])
  return (
    <AnimatedMapMarker
      anchor={{x: 0.5, y: 0.5}}
      animatedProps={nativeProps}
      coordinate={coordinate}
      icon={{uri}}
      onPress={() => onPress?.(id)}
      tracksInfoWindowChanges={false}
      tracksViewChanges={false}
      zIndex={zIndex}
    />
  )
}, isDrawnAlike)
