import {useEffect, useId} from 'react'

import type {Coordinate} from '../map.types'
import type {Shape} from './shapes'
import {useSurface} from './surface'

/** Keeps a shape on the map for as long as the component is there. It is drawn anew when an input changes. */
export function useShape(
  createShape: () => Shape,
  inputs: readonly unknown[],
  onPress?: (event: {coordinate: Coordinate}) => void,
) {
  const id = useId()
  const {shapes} = useSurface()
  useEffect(() => shapes.set(id, createShape()), [id, shapes, ...inputs])
  useEffect(() => shapes.listen(id, onPress), [id, shapes, onPress])
  useEffect(() => () => shapes.delete(id), [id, shapes])
}
