import type {ReactNode} from 'react'

interface ShapeGroupProps {
  name: string
  children: ReactNode
}

/** Shapes that change at a pace of their own. A phone's map knows each shape by itself. */
export const ShapeGroup = ({children}: ShapeGroupProps) => children
