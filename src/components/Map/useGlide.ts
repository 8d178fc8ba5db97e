import {useEffect} from 'react'
import {Easing, useSharedValue, withTiming} from 'react-native-reanimated'

import type {Coordinate} from './map.types'

/** Returns the animation that moves a shared coordinate to another place in the given time. */
export function glideTo({latitude, longitude}: Coordinate, duration: number) {
  const target = {latitude, longitude}
  return duration > 0 ? withTiming(target, {duration, easing: Easing.linear}) : target
}

/** A shared coordinate that moves to each new value in the given time. */
export function useGlide({latitude, longitude}: Coordinate, duration: number) {
  const glided = useSharedValue<Coordinate>({latitude, longitude})
  useEffect(() => {
    glided.set(glideTo({latitude, longitude}, duration))
  }, [glided, latitude, longitude, duration])
  return glided
}
