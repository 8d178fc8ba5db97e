import type {ReactNode} from 'react'

export const VehicleSwitcherCardsBottomSheetProvider = ({children}: {children: ReactNode}) =>
  children
