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
  useShape(
    () => toArea(outlineOfCircle(center, radius), {fillColor, strokeColor, strokeWidth, zIndex}),
    [center.latitude, center.longitude, fillColor, radius, strokeColor, strokeWidth, zIndex],
  )
  return null
}
