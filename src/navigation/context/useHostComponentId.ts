import {createContext, useContext} from 'react'

export const HostComponentIdContext = createContext<string | undefined>(undefined)

/** The id under which the screen host created the enclosing component. Inside a sheet it is still that
 * of the screen. */
export const useHostComponentId = () => useContext(HostComponentIdContext)
