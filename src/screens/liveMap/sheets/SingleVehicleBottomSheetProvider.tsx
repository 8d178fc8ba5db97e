/*
 * Gives the single vehicle sheet two snap points, the height of a collapsed card and the
 * `bottomSheetHeight` of the cards, so it has to stand below the cards' provider.
 */
import type {ReactNode} from 'react'

import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {COLLAPSED_CARD_HEIGHT} from '../heights'
import {SingleVehicleSheetProvider} from './singleVehicleSheet'

export const SingleVehicleBottomSheetProvider = ({children}: {children: ReactNode}) => {
  const {bottomSheetHeight} = useVehicleSwitcherCardsContext()
  return (
    <SingleVehicleSheetProvider snapPoints={[COLLAPSED_CARD_HEIGHT, bottomSheetHeight]}>
      {children}
    </SingleVehicleSheetProvider>
  )
}
