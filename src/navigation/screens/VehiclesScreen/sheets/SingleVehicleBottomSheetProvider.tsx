import type {ReactNode} from 'react'

/**
 * Passes its children through unchanged and provides no context to them.
 */
export const SingleVehicleBottomSheetProvider = ({children}: {children: ReactNode}) => children
