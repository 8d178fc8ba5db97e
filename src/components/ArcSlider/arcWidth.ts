import {createContext, use} from 'react'

export const ArcWidthContext = createContext<number | null>(null)

/** For what lies on an arc slider. */
export function useArcWidth(): number {
  const width = use(ArcWidthContext)
  if (width === null) throw new Error('Only an arc slider can hold this.')
  return width
}
