import {createContext, useContext} from 'react'

import type {ScreenOptions} from '../host/host.types'

export const noOptions: ScreenOptions = Object.freeze({})

export const NavigationOptionsContext = createContext(noOptions)

/** The static options that the enclosing registered component carries. */
export const useNavigationOptions = () => useContext(NavigationOptionsContext)
