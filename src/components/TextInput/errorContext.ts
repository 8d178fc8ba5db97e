import {createContext} from 'react'

/** The id of the text that says what is wrong with the enclosed input, if anything is. */
export const ErrorIdContext = createContext<string | undefined>(undefined)
