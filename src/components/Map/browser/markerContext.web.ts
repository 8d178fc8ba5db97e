import {createContext} from 'react'

/** What a callout has to know of the marker that it belongs to. */
interface MarkerOfCallout {
  isOpen: boolean
  /** Above the marker; it does not turn with it. */
  place: HTMLElement | null
  /** Has the marker open it when pressed. Answers with the way to take it away. */
  addCallout(): () => void
}

export const MarkerContext = createContext<MarkerOfCallout | null>(null)
