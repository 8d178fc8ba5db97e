import type {ReactNode} from 'react'

interface ShapeGroupProps {
  name: string
  children: ReactNode
}

/** Shapes that change together. On a phone this has no effect: its map updates each shape separately. */
export const ShapeGroup = ({children}: ShapeGroupProps) => children
