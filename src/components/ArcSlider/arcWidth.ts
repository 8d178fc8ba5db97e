import {createContext, use} from 'react'

export const ArcWidthContext = createContext<number | null>(null)

/** The width of the enclosing arc slider. */
export function useArcWidth(): number {
  const width = use(ArcWidthContext)
  if (width === null) throw new Error('Only an arc slider can hold this.')
  return width
}
