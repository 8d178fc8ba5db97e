import {useEffect} from 'react'
import {Easing, useSharedValue, withTiming} from 'react-native-reanimated'

import type {Coordinate} from './map.types'

/** Follows a coordinate; goes to each new one in the given time. */
export function useGlide({latitude, longitude}: Coordinate, duration: number) {
  const glided = useSharedValue<Coordinate>({latitude, longitude})
  useEffect(() => {
    const target = {latitude, longitude}
    glided.set(duration > 0 ? withTiming(target, {duration, easing: Easing.linear}) : target)
  }, [glided, latitude, longitude, duration])
  return glided
}
