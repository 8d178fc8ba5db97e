import type {ReactNode} from 'react'

/**
 * Returns its children untouched; no context is set up here.
 */
export const TripsBottomSheetProvider = ({children}: {children: ReactNode}) => children
