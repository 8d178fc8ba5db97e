import type {ReactNode} from 'react'

import {COLLAPSED_CARD_HEIGHT} from '../heights'
import {CardsSheetProvider} from './cardsSheet'
import {useVehicleSwitcherCardsContext} from './VehicleSwitcherCardsContext'

export const VehicleSwitcherCardsBottomSheetProvider = ({children}: {children: ReactNode}) => {
  const {bottomSheetHeight} = useVehicleSwitcherCardsContext()
  return (
    <CardsSheetProvider snapPoints={[COLLAPSED_CARD_HEIGHT, bottomSheetHeight]}>
      {children}
    </CardsSheetProvider>
  )
}
