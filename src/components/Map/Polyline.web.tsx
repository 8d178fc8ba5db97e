import {useMemo} from 'react'

import {toLine} from './browser/shapes'
import {useShape} from './browser/useShape'
import type {PolylineProps} from './map.types'

/** A line that does not change. All such lines cost the map as much as one. */
export function Polyline({coordinates, strokeColor, strokeWidth, zIndex}: PolylineProps) {
  const shape = useMemo(
    () => toLine(coordinates, {strokeColor, strokeWidth, zIndex}),
    [coordinates, strokeColor, strokeWidth, zIndex],
  )
  useShape(shape)
  return null
}
