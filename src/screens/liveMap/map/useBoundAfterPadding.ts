import {useEffect, useRef} from 'react'

import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import type {VehiclesMapBoundMode} from './mapConstants'
import {useVehiclesMapViewContext} from './VehiclesMapViewContext'

/** Aims the map once it has applied a new padding, which takes it a while: it would aim by the old one. What the
 * user has chosen to see meanwhile stays. */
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
