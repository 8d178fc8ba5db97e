import {createContext, useContext} from 'react'

/** The id of the navigation tree in which a component was created. Its inputs stay there after a newer tree has
 * been built. */
export const GlobalNavigationAppInstanceIdContext = createContext<string | null>(null)

export const useGlobalNavigationAppInstanceIdContext = () =>
  useContext(GlobalNavigationAppInstanceIdContext)

/** Returns the id of a new tree: the current time, increased if necessary so that ids are unique and ascending
 * even when the clock was set back. */
export function nextAppInstanceId(previous: string | null, now: number) {
  const earliest = previous === null ? now : Date.parse(previous) + 1
  return new Date(Math.max(now, earliest)).toISOString()
}
