import type {ReactNode} from 'react'

import {CardsSheetProvider} from './cardsSheet'
import {useVehicleSwitcherCardsContext} from './VehicleSwitcherCardsContext'

/** Leaves of a card what tells whose it is. */
const COLLAPSED_HEIGHT = 170

export const VehicleSwitcherCardsBottomSheetProvider = ({children}: {children: ReactNode}) => {
  const {bottomSheetHeight} = useVehicleSwitcherCardsContext()
  return (
    <CardsSheetProvider snapPoints={[COLLAPSED_HEIGHT, bottomSheetHeight]}>
      {children}
    </CardsSheetProvider>
  )
}
