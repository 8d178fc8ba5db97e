import type {ReactNode} from 'react'

import {TRIP_TIMELINE_HEADER_HEIGHT} from '../heights'
import {useBannerRoom} from './banner/bannerHeight'
import {useTripSheetSnapPoints} from './snapPoints'
import {TripTimelineSheetProvider} from './tripSheets'

/** At its lowest position, the sheet shows its header and the banner of the selected trip. */
export const TripTimelineProvider = ({children}: {children: ReactNode}) => (
  <TripTimelineSheetProvider
    snapPoints={useTripSheetSnapPoints(useBannerRoom() + TRIP_TIMELINE_HEADER_HEIGHT)}
  >
    {children}
  </TripTimelineSheetProvider>
)
