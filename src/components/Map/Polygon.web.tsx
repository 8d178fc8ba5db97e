import {useMemo} from 'react'

import {toArea} from './browser/shapes'
import {useShape} from './browser/useShape'
import type {PolygonProps} from './map.types'

export function Polygon({
  coordinates,
  fillColor,
  onPress,
  strokeColor,
  strokeWidth = 2,
  zIndex,
}: PolygonProps) {
  const shape = useMemo(
    () => toArea(coordinates, {fillColor, strokeColor, strokeWidth, zIndex}),
    [coordinates, fillColor, strokeColor, strokeWidth, zIndex],
  )
  useShape(shape, onPress)
  return null
}
