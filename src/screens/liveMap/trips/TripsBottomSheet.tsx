import {useEffect} from 'react'
import {useDispatch} from 'react-redux'

import {BottomSheetModal} from '@/components/Sheet/BottomSheetModal'
import type {BottomSheet} from '@/components/Sheet/bottomSheet.types'
import {withGlobalNavigationPropsForBottomSheet} from '@/components/Sheet/withGlobalNavigationPropsForBottomSheet'
import {useSelectOnMap} from '@/state/selectOnMap'
import {dissociate as forgetDays} from '@/state/tripDays/actions'
import {dissociate as forgetMonths} from '@/state/tripMonths/actions'
import {dissociateTripSummary, dissociate as forgetTrips} from '@/state/trips/actions'

import {LaterSheetContent} from '../later/LaterSheetContent'
import {useSheetTripId, useSheetVehicleId} from '../selection'
import {useTrackScreenViewOnBottomSheetFocus} from '../sheets/useTrackScreenViewOnBottomSheetFocus'
import {useTripTimelineSheet} from './tripSheets'
import {useAbortInFlightRequestsOnPop} from './useAbortInFlightRequestsOnPop'
import {useSheetColumn} from './useSheetColumn'
import {useTripMonths} from './useTripMonths'
import {useTripsMapPadding} from './useTripsMapPadding'

/** "Trip Timeline": a vehicle's trips by month and day. */
export const TripsBottomSheet = withGlobalNavigationPropsForBottomSheet(useTripTimelineSheet)(
  () => {
    const sheet = useTripTimelineSheet()
    const selectOnMap = useSelectOnMap()
    const hasNoTrips = useTripMonths()?.length === 0
    useTrackScreenViewOnBottomSheetFocus({context: sheet, screenName: 'Trips'})
    useTripsMapPadding(sheet)
    useAbortInFlightRequestsOnPop()
    useForgetWhatWasShown(sheet)
    return (
      <BottomSheetModal
        sheet={sheet}
        // Half-way up over the map, and fully open beside it, where there are only two snap points.
        index={1}
        accessibilityLabel="Trip Timeline"
        enablePanDownToClose={hasNoTrips}
        style={useSheetColumn()}
        onDismiss={() => selectOnMap({tripId: null, isUnselectedTripMode: false})}
      >
        <LaterSheetContent name="TripTimelineContent" />
      </BottomSheetModal>
    )
  },
)

/** Removes the trips from the store when the sheet closes, and the route of a trip when it is no longer shown,
 * because both need much memory. */
function useForgetWhatWasShown({isOnTop}: BottomSheet) {
  const dispatch = useDispatch()
  const vehicleId = useSheetVehicleId()
  const tripId = useSheetTripId()
  useEffect(() => {
    if (!vehicleId) return
    return () => {
      dispatch(forgetMonths({vehicleId}))
      dispatch(forgetDays({vehicleId}))
      dispatch(forgetTrips({vehicleId}))
    }
  }, [dispatch, vehicleId])
  useEffect(() => {
    if (!vehicleId || !tripId) return
    return () => {
      // The sheet of the single trip may still show it.
      if (isOnTop.get()) dispatch(dissociateTripSummary(vehicleId, tripId))
    }
  }, [dispatch, isOnTop, tripId, vehicleId])
}
