import {useEffect} from 'react'

import type {BottomSheet} from '@/components/Sheet/bottomSheet.types'
import {useFetchWhile} from '@/state/requests/useFetchWhile'
import {fetchAccount} from '@/state/user/actions'

import {useSheetTripId, useSheetVehicleId} from '../selection'
import {useIsSheetInUse} from '../sheets/useIsSheetInUse'
import {useIsBannerShown} from './banner/bannerHeight'
import {TripDetailBanner} from './banner/TripDetailBanner'
import {FadingBody} from './FadingBody'
import {TripsListMultiSelectBar} from './list/TripsListMultiSelectBar'
import {TripsListView} from './list/TripsListView'
import {SheetSurface} from './SheetSurface'
import {TripsHeader} from './TripsHeader'
import {useTripTimelineSheet} from './tripSheets'
import {useBottomSheetFetchGeoZones} from './useBottomSheetFetchGeoZones'
import {useBottomSheetFetchMonthsAndDays} from './useBottomSheetFetchMonthsAndDays'
import {useBottomSheetFetchTrip} from './useBottomSheetFetchTrip'
import {useFollowSheetTrip} from './useFollowSheetTrip'

/** Mounted while the sheet is open, and loads its data. */
export function TripTimelineContent() {
  const context = useTripTimelineSheet()
  const fetch = useBottomSheetFetchMonthsAndDays({context})
  const tripFetch = useBottomSheetFetchTrip({context})
  useBottomSheetFetchGeoZones({context})
  // The tags of trips are part of the account.
  useFetchWhile(useIsSheetInUse(context), fetchAccount, [])
  useMapOnSelectedTrip(context)
  const isBannerShown = useIsBannerShown()
  return (
    <>
      {isBannerShown && <TripDetailBanner {...tripFetch} />}
      <SheetSurface color="surface/bottom-sheet">
        <TripsHeader />
        <FadingBody isHiddenAtLowest={isBannerShown}>
          <TripsListView fetch={fetch} />
          <TripsListMultiSelectBar />
        </FadingBody>
      </SheetSurface>
    </>
  )
}

/** Moves the map to the sheet's trip when the sheet opens and when another trip is selected. */
function useMapOnSelectedTrip(sheet: BottomSheet) {
  const animatedReason = useFollowSheetTrip(sheet)
  const vehicleId = useSheetVehicleId()
  const tripId = useSheetTripId()
  useEffect(() => {
    if (sheet.isOnTop.get()) animatedReason.set('sheetOpened')
  }, [animatedReason, sheet, tripId, vehicleId])
}
