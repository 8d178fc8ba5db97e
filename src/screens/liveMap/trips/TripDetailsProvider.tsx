import type {ReactNode} from 'react'

import {TRIP_DETAILS_HEADER_HEIGHT} from '../heights'
import {useTripSheetSnapPoints} from './snapPoints'
import {TripDetailsSheetProvider} from './tripSheets'

export const TripDetailsProvider = ({children}: {children: ReactNode}) => (
  <TripDetailsSheetProvider snapPoints={useTripSheetSnapPoints(TRIP_DETAILS_HEADER_HEIGHT)}>
    {children}
  </TripDetailsSheetProvider>
)
