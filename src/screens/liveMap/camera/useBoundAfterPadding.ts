import {useEffect, useRef} from 'react'

import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'
import type {VehiclesMapBoundMode} from './cameraSettings'

/** Moves the camera once the map has applied a new padding, which takes a while. Does nothing if the user has
 * chosen another view meanwhile. */
export function useBoundAfterPadding(delay: number) {
  const {animatedMapBoundData} = useVehiclesMapViewContext()
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(waiting.current), [])

  return useLatestCallback((mode: VehiclesMapBoundMode, bound: () => void) => {
    clearTimeout(waiting.current)
    if (delay === 0) return bound()
    waiting.current = setTimeout(() => {
      if (animatedMapBoundData.get().mode === mode) bound()
    }, delay)
  })
}
