import {createContext, useContext} from 'react'

/** The id under which the enclosing screen, overlay or top-bar component was created; a bottom
 * sheet's is its name. */
export const GlobalNavigationPropsComponentIdContext = createContext<string | undefined>(undefined)

export const useGlobalNavigationPropsComponentId = () =>
  useContext(GlobalNavigationPropsComponentIdContext)
