import type {ReactNode} from 'react'

/**
 * Hands back its children as they are, without adding any context.
 */
export const TripBottomSheetProvider = ({children}: {children: ReactNode}) => children
