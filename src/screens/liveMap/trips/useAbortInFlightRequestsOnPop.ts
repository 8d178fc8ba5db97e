import {useEffect} from 'react'
import {useAnimatedReaction} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

import {useBottomSheetStack} from '@/components/Sheet/bottomSheetStack'
import {FETCH_DAYS, FETCH_DAYS_FOR_MULTIPLE_MONTHS} from '@/state/tripDays/actions'
import {FETCH_MONTHS} from '@/state/tripMonths/actions'
import {
  FETCH_TRIP_AND_SUMMARY,
  FETCH_TRIP_AND_SUMMARY_AND_BANDS_AND_DRIVE_ALERTS,
} from '@/state/trips/actions'

import {useSheetVehicleId} from '../selection'
import {useAbortRequests} from './sheetRequests'
import {useTripTimelineSheet} from './tripSheets'

const ownRequests = [
  FETCH_MONTHS,
  FETCH_DAYS_FOR_MULTIPLE_MONTHS,
  FETCH_DAYS,
  FETCH_TRIP_AND_SUMMARY_AND_BANDS_AND_DRIVE_ALERTS,
  FETCH_TRIP_AND_SUMMARY,
]

/** Aborts the requests of the trips sheet when it closes or changes the vehicle: a late answer would restore
 * data that was removed. */
export function useAbortInFlightRequestsOnPop() {
  const {name} = useTripTimelineSheet()
  const abortRequests = useAbortRequests(name)
  const vehicleId = useSheetVehicleId()
  useEffect(() => () => abortRequests(ownRequests), [abortRequests, vehicleId])

  const {animatedStack} = useBottomSheetStack()
  useAnimatedReaction(
    () => animatedStack.get().includes(name),
    (isPresented, wasPresented) => {
      if (wasPresented && !isPresented) scheduleOnRN(abortRequests, ownRequests)
    },
  )
}
