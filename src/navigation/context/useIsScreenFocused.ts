import {createContext, useContext} from 'react'

export const IsScreenFocusedContext = createContext({isScreenFocused: false})

/** Whether the enclosing screen or overlay is the one the user sees: on top of its stack, with no modal
 * above it. Alerts and overlays leave a screen its focus. */
export const useIsScreenFocused = () => useContext(IsScreenFocusedContext).isScreenFocused
