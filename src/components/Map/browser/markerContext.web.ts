import {createContext} from 'react'

/** What a callout needs to know about its marker. */
interface MarkerOfCallout {
  isOpen: boolean
  /** The element above the marker that does not rotate with it. */
  place: HTMLElement | null
  /** Makes a press on the marker open the callout. Returns the function that undoes this. */
  addCallout(): () => void
}

export const MarkerContext = createContext<MarkerOfCallout | null>(null)
