import {createContext, useContext, useEffect} from 'react'

/** Has a marker drawn steadily for as many milliseconds, or once if that is 0. Answers with what ends it sooner. */
type DrawMarker = (duration: number) => (() => void) | undefined

/** Given by a phone's marker to what lies in it. */
export const DrawMarkerContext = createContext<DrawMarker | null>(null)

/** What a phone has on its map is a picture of the marker. So whatever changes in one without the marker being
 * rendered says so, and for how many milliseconds it then moves. Anywhere else this does nothing. */
export function useMarkerDrawing(change: unknown, duration = 0) {
  const draw = useContext(DrawMarkerContext)
  useEffect(() => draw?.(duration), [change, draw, duration])
}
