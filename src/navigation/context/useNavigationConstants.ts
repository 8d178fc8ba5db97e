import {createContext, useContext} from 'react'

import type {BarHeights} from '../host/barHeights'

export interface NavigationConstants extends BarHeights {
  /** From the top of the component's area to the first point that no bar covers. */
  screenTopOffset: number
  /** What the component's content can fill. */
  occupiableScreenHeight: number
}

export const NavigationConstantsContext = createContext<NavigationConstants>({
  statusBarHeight: 0,
  topBarHeight: 0,
  screenTopOffset: 0,
  occupiableScreenHeight: 0,
})

/** The bars around the enclosing component, in points. */
export const useNavigationConstants = () => useContext(NavigationConstantsContext)
