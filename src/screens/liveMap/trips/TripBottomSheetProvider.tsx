import type {ReactNode} from 'react'

import {TRIP_BOTTOM_SHEET_HEADER_HEIGHT} from '../heights'
import {useTripSheetSnapPoints} from './snapPoints'
import {TripSheetProvider} from './tripSheets'

export const TripBottomSheetProvider = ({children}: {children: ReactNode}) => (
  <TripSheetProvider snapPoints={useTripSheetSnapPoints(TRIP_BOTTOM_SHEET_HEADER_HEIGHT)}>
    {children}
  </TripSheetProvider>
)
