import {useMemo} from 'react'

import {outlineOfCircle, toArea} from './browser/shapes'
import {useShape} from './browser/useShape'
import type {CircleProps} from './map.types'

export function Circle({
  center,
  fillColor,
  radius,
  strokeColor,
  strokeWidth = 2,
  zIndex,
}: CircleProps) {
  const {latitude, longitude} = center
  const shape = useMemo(
    () =>
      toArea(outlineOfCircle({latitude, longitude}, radius), {
        fillColor,
        strokeColor,
        strokeWidth,
        zIndex,
      }),
    [fillColor, latitude, longitude, radius, strokeColor, strokeWidth, zIndex],
  )
  useShape(shape)
  return null
}
