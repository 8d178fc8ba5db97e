import {createContext} from 'react'

/** The id of the error message of the enclosed input, if there is one. */
export const ErrorIdContext = createContext<string | undefined>(undefined)
