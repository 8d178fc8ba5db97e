import {memo, useEffect, useRef, useState} from 'react'
import {View} from 'react-native'
import {useAnimatedProps, useSharedValue} from 'react-native-reanimated'
import {shallowEqual} from 'react-redux'

import {MarkerPicture} from './MarkerPicture'
import type {Coordinate, IconMarker, IconMarkersProps} from './map.types'
import {DrawnMarker} from './phone/DrawnMarker'
import {glideTo} from './useGlide'

type Move = (to: Coordinate) => void

/** Any number of pictures on the map. A moving picture is not rendered again: of a thousand vehicles, some have
 * always just reported. */
export function IconMarkers({coordinateAnimationDuration = 0, markers, ...look}: IconMarkersProps) {
  const [moves] = useState(() => new Map<string, Move>())
  useEffect(() => {
    for (const {coordinate, id} of markers) moves.get(id)?.(coordinate)
  }, [markers, moves])
  return markers.map(marker => (
    <Icon
      key={marker.id}
      {...marker}
      {...look}
      moves={moves}
      duration={coordinateAnimationDuration}
    />
  ))
}

interface IconProps
  extends IconMarker,
    Omit<IconMarkersProps, 'coordinateAnimationDuration' | 'markers'> {
  /** How to move each picture that is drawn. */
  moves: Map<string, Move>
  duration: number
}

const isDrawnAlike = (before: IconProps, next: IconProps) =>
  shallowEqual({...before, coordinate: null}, {...next, coordinate: null})

const Icon = memo(function Icon({
  borderColor,
  borderWidth = 0,
  coordinate,
  duration,
  id,
  moves,
  onPress,
  size,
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
  const picture = size - 2 * borderWidth
  return (
    <DrawnMarker
      anchor={{x: 0.5, y: 0.5}}
      animatedProps={nativeProps}
      coordinate={coordinate}
      onPress={() => onPress?.(id)}
      zIndex={zIndex}
    >
      <View style={{padding: borderWidth, borderRadius: size / 2, backgroundColor: borderColor}}>
        <MarkerPicture source={uri} style={{width: picture, height: picture}} />
      </View>
    </DrawnMarker>
  )
}, isDrawnAlike)
