import type {ReactNode} from 'react'

import {TRIPS_BOTTOM_SHEET_HEADER_HEIGHT} from '../heights'
import {useBannerRoom} from './banner/bannerHeight'
import {useTripSheetSnapPoints} from './snapPoints'
import {TripsSheetProvider} from './tripSheets'

/** At its lowest position, the sheet shows its header and the banner of the selected trip. */
export const TripsBottomSheetProvider = ({children}: {children: ReactNode}) => (
  <TripsSheetProvider
    snapPoints={useTripSheetSnapPoints(useBannerRoom() + TRIPS_BOTTOM_SHEET_HEADER_HEIGHT)}
  >
    {children}
  </TripsSheetProvider>
)
