/*
 * Aborts the pending requests of the trips sheet when the sheet leaves the stack, when another
 * vehicle is selected and on unmount. A request is found by the sheet's name and its action type,
 * so one that was started under an identifier of another form goes on.
 */
import {useEffect} from 'react'
import {useAnimatedReaction} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'
import {useDispatch} from 'react-redux'

import {useLatestCallback} from '@/components/Motion/useLatestCallback'
import {useBottomSheetStack} from '@/components/Sheet/bottomSheetStack'
import {abort} from '@/state/requests/actions'
import {getPendingRequestTasks} from '@/state/requests/sagas'
import {FETCH_DAYS, FETCH_DAYS_FOR_MULTIPLE_MONTHS} from '@/state/tripDays/actions'
import {FETCH_MONTHS} from '@/state/tripMonths/actions'
import {
  FETCH_TRIP_AND_SUMMARY,
  FETCH_TRIP_AND_SUMMARY_AND_BANDS_AND_DRIVE_ALERTS,
} from '@/state/trips/actions'

import {useSelectedVehicleId} from '../selection'
import {useTripsBottomSheetContext} from './tripSheets'

const ownRequests = [
  FETCH_MONTHS,
  FETCH_DAYS_FOR_MULTIPLE_MONTHS,
  FETCH_DAYS,
  FETCH_TRIP_AND_SUMMARY_AND_BANDS_AND_DRIVE_ALERTS,
  FETCH_TRIP_AND_SUMMARY,
]

/** Answers that nobody waits for any more would bring back what has been forgotten. */
export function useAbortInFlightRequestsOnPop() {
  const dispatch = useDispatch()
  const {name} = useTripsBottomSheetContext()
  const {animatedStack} = useBottomSheetStack()
  const abortRequests = useLatestCallback(() => {
    const pending = getPendingRequestTasks()
    for (const type of ownRequests) {
      const identifier = `${name}/${type}`
      if (pending.has(identifier)) dispatch(abort(identifier))
    }
  })
  useAnimatedReaction(
    () => animatedStack.get().includes(name),
    (isPresented, wasPresented) => {
      // The first run has no earlier value, so a sheet that has not been presented yet aborts
      // nothing.
      if (wasPresented && !isPresented) scheduleOnRN(abortRequests)
    },
  )

  const vehicleId = useSelectedVehicleId()
  // The callback is returned as the cleanup and not called here: React runs it before the effect
  // for the next vehicle, and on unmount. The identifiers do not name the vehicle, so requests for
  // the old one could not be told apart later.
  useEffect(() => abortRequests, [abortRequests, vehicleId])
}
