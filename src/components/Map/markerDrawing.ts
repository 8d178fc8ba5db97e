import {createContext, useContext, useEffect} from 'react'

/** Draws a marker repeatedly for this many milliseconds, or once for 0. Returns the function that ends it
 * earlier. */
type DrawMarker = (duration: number) => (() => void) | undefined

/** Provided by a phone's marker to its content. */
export const DrawMarkerContext = createContext<DrawMarker | null>(null)

/** A phone shows a picture of each marker. Call this in a marker's content when it changes without a render of
 * the marker, with the milliseconds for which it moves. Outside a marker it does nothing. */
export function useMarkerDrawing(change: unknown, duration = 0) {
  const draw = useContext(DrawMarkerContext)
  useEffect(() => draw?.(duration), [change, draw, duration])
}
