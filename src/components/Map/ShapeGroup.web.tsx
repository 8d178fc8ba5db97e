import type {ReactNode} from 'react'

import {ShapeGroupContext} from './browser/useShape'

interface ShapeGroupProps {
  name: string
  children: ReactNode
}

/** Shapes that change together. In a browser, each change sends all shapes of a group to the map again. */
export const ShapeGroup = ({name, children}: ShapeGroupProps) => (
  <ShapeGroupContext value={name}>{children}</ShapeGroupContext>
)
