import {createContext, useContext} from 'react'

/** The navigation tree that a component was created in. It keeps its props there, also after a newer
 * tree has become the current one. */
export const GlobalNavigationAppInstanceIdContext = createContext<string | null>(null)

export const useGlobalNavigationAppInstanceIdContext = () =>
  useContext(GlobalNavigationAppInstanceIdContext)

/** Names a new tree by the moment it is built in. Two trees of one millisecond, or of a clock that was
 * set back, still get ids of their own, in ascending order. */
export function nextAppInstanceId(previous: string | null, now: number) {
  const earliest = previous === null ? now : Date.parse(previous) + 1
  return new Date(Math.max(now, earliest)).toISOString()
}
