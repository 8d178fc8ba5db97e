import {createContext, useContext} from 'react'

import type {HostConstants} from '../host/host.types'

export interface NavigationConstants extends HostConstants {
  /** From the top of the component's area to the first point that no bar covers. */
  screenTopOffset: number
  /** What the component's content can fill. */
  occupiableScreenHeight: number
}

/** Stands until the heights are known; nothing is drawn with it. */
export const unknownNavigationConstants: NavigationConstants = {
  statusBarHeight: 0,
  topBarHeight: 0,
  bottomTabsHeight: 0,
  screenTopOffset: 0,
  occupiableScreenHeight: 0,
}

export const NavigationConstantsContext = createContext(unknownNavigationConstants)

/** The bars around the enclosing component, in points. They are known before it first draws. */
export const useNavigationConstants = () => useContext(NavigationConstantsContext)
