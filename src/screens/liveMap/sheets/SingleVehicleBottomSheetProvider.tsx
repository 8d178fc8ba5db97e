import type {ReactNode} from 'react'

import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {SingleVehicleSheetProvider} from './singleVehicleSheet'

const LOWEST = 170

export const SingleVehicleBottomSheetProvider = ({children}: {children: ReactNode}) => {
  const {bottomSheetHeight} = useVehicleSwitcherCardsContext()
  return (
    <SingleVehicleSheetProvider snapPoints={[LOWEST, bottomSheetHeight]}>
      {children}
    </SingleVehicleSheetProvider>
  )
}
