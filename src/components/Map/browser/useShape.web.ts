import {createContext, useContext, useEffect, useId} from 'react'

import type {Coordinate} from '../map.types'
import {COMMON_GROUP, type Shape} from './shapes'
import {useSurface} from './surface'

export const ShapeGroupContext = createContext(COMMON_GROUP)

/** Keeps a shape on the map while the component is mounted. Pass a stable shape: a new one is drawn again. */
export function useShape(shape: Shape, onPress?: (event: {coordinate: Coordinate}) => void) {
  const id = useId()
  const group = useContext(ShapeGroupContext)
  const {shapes} = useSurface()
  useEffect(() => shapes.set(group, id, shape), [group, id, shape, shapes])
  useEffect(() => shapes.listen(id, onPress), [id, shapes, onPress])
  useEffect(() => () => shapes.delete(group, id), [group, id, shapes])
}
