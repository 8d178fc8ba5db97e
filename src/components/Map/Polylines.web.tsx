import {useMemo} from 'react'

import {toLines} from './browser/shapes'
import {useShape} from './browser/useShape'
import type {PolylinesProps} from './map.types'

/** Any number of lines with the same look. */
export function Polylines({paths, strokeColor, strokeWidth, zIndex}: PolylinesProps) {
  const shape = useMemo(
    () => toLines(paths, {strokeColor, strokeWidth, zIndex}),
    [paths, strokeColor, strokeWidth, zIndex],
  )
  useShape(shape)
  return null
}
