import {useEffect, useRef, useState} from 'react'
import {useSelector} from 'react-redux'

import type {BottomSheet} from '@/components/Sheet/bottomSheet.types'
import type {SuccessEntry} from '@/state/requests/createSlice'
import {useAsyncActionDispatcher} from '@/state/requests/useAsyncActionDispatcher'
import {useOutcome} from '@/state/requests/useOutcome'
import type {RootState} from '@/state/rootReducer'
import {
  FETCH_DAYS,
  FETCH_DAYS_FOR_MULTIPLE_MONTHS,
  fetchDays,
  fetchDaysForMultipleMonths,
} from '@/state/tripDays/actions'
import {FETCH_MONTHS, fetchMonths} from '@/state/tripMonths/actions'
import type {TripMonth} from '@/state/tripMonths/month'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

import {useSheetVehicleId} from '../selection'
import {useIsSheetInUse} from '../sheets/useIsSheetInUse'
import {getMonthsToFetch} from './monthsToFetch'
import {identifyRequest} from './sheetRequests'
import {useLinkedTime} from './tripsSheetProps'
import {useVehicleReports} from './useVehicleReports'

type Month = Pick<TripMonth, 'year' | 'month' | 'label'>

/** Loads what the list of trips opens with: the months, and the days of the newest one or, after a link to
 * an older trip, of all months back to it. Refreshes them with each report of the vehicle. */
export function useBottomSheetFetchMonthsAndDays({context}: {context: BottomSheet}) {
  const vehicleId = useSheetVehicleId()
  const time = useLinkedTime()
  const utcOffset = useSelector(
    (state: RootState) => getVehicleByVehicleId(state, {vehicleId})?.utcOffset,
  )
  const hasDays = useSelector(
    (state: RootState) => vehicleId !== undefined && Boolean(state.tripDays.data?.[vehicleId]),
  )
  const isInUse = useIsSheetInUse(context)
  const [months, [requestMonths]] = useAsyncActionDispatcher('tripMonths', fetchMonths)
  const [newestDays, [requestNewestDays]] = useAsyncActionDispatcher('tripDays', fetchDays)
  const [linkedDays, [requestLinkedDays]] = useAsyncActionDispatcher(
    'tripDays',
    fetchDaysForMultipleMonths,
  )

  const requestOf = (type: string) => ({
    vehicleId: vehicleId ?? '',
    utcOffset,
    requestTaskIdentifier: identifyRequest(context.name, type),
  })
  const refresh = () => {
    if (vehicleId) requestMonths(requestOf(FETCH_MONTHS))
  }
  useEffect(() => {
    if (isInUse) refresh()
  }, [isInUse, vehicleId, utcOffset])

  // Reports may come faster than answers. One request at a time is enough, if the last report gets its own. It
  // also waits for older trips: the store drops what was asked for earlier than the answer it has last.
  const isFetchingDays = useSelector(({tripDays}: RootState) => tripDays.loading.length > 0)
  const isBusy = months.isLoading || isFetchingDays
  const isOutdated = useRef(false)
  useVehicleReports(isInUse ? vehicleId : null, () => {
    if (isBusy) isOutdated.current = true
    else refresh()
  })
  useEffect(() => {
    if (isBusy || !isOutdated.current) return
    isOutdated.current = false
    refresh()
  }, [isBusy])

  const [hasFailed, setHasFailed] = useState(false)
  const onError = () => setHasFailed(true)
  const onSuccess = () => setHasFailed(false)
  useOutcome(months, {
    onSuccess({data}: SuccessEntry<{months?: Month[]}>) {
      const newest = data?.months?.[0]
      if (!newest) onSuccess()
      else if (isFetchingDays) isOutdated.current = true
      else if (!time || hasDays) requestNewestDays({...requestOf(FETCH_DAYS), ...newest})
      else {
        requestLinkedDays({
          ...requestOf(FETCH_DAYS_FOR_MULTIPLE_MONTHS),
          months: getMonthsToFetch(time, newest),
          initialTripTime: time,
        })
      }
    },
    onError,
  })
  useOutcome(newestDays, {onSuccess, onError})
  useOutcome(linkedDays, {onSuccess, onError})

  return {
    hasFailed,
    retry() {
      setHasFailed(false)
      refresh()
    },
  }
}
