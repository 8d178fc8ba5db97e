import {useEffect, useRef} from 'react'
import {useSelector} from 'react-redux'

import type {SuccessEntry} from '@/state/requests/createSlice'
import {useAsyncActionDispatcher} from '@/state/requests/useAsyncActionDispatcher'
import {useOutcome} from '@/state/requests/useOutcome'
import type {RootState} from '@/state/rootReducer'
import {FETCH_DAYS, fetchDays} from '@/state/tripDays/actions'
import type {TripRows} from '@/state/tripDays/tripRows'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

import {useSheetVehicleId} from '../../selection'
import {getNextMonth} from '../monthsToFetch'
import {identifyRequest} from '../sheetRequests'
import {useTripsBottomSheetContext} from '../tripSheets'
import {useTripMonths} from '../useTripMonths'

const noIds: readonly string[] = []

/** Loads the trips before those in the list, a month at a time. */
export function useOlderTrips(rows: TripRows, isListShort: boolean) {
  const vehicleId = useSheetVehicleId()
  const {name} = useTripsBottomSheetContext()
  const utcOffset = useSelector(
    (state: RootState) => getVehicleByVehicleId(state, {vehicleId})?.utcOffset,
  )
  const fetchedMonthIds = useSelector(
    (state: RootState) => (vehicleId && state.tripDays.fetchedMonthIds[vehicleId]) || noIds,
  )
  const nextMonth = getNextMonth(useTripMonths() ?? [], fetchedMonthIds)
  const [days, [request]] = useAsyncActionDispatcher('tripDays', fetchDays)
  const {isLoading, error} = days
  const requestedMonthId = useRef<string>(undefined)

  const load = () => {
    if (!vehicleId || !nextMonth || isLoading) return
    requestedMonthId.current = nextMonth.id
    request({
      ...nextMonth,
      vehicleId,
      utcOffset,
      requestTaskIdentifier: identifyRequest(name, FETCH_DAYS),
    })
  }
  useOutcome(days, {
    onSuccess({data}: SuccessEntry<{days?: unknown[]}>) {
      // The newest trips were refreshed in the meantime, and the store has dropped this earlier request.
      if (data?.days && requestedMonthId.current === nextMonth?.id) load()
    },
  })
  const state = isLoading ? 'loading' : error ? 'failed' : 'idle'
  const hasOldestMonth = rows.some(({id}) => id === fetchedMonthIds.at(-1))
  const isAtEnd = isListShort || !hasOldestMonth
  useEffect(() => {
    // A list that is short, or that a month without trips has not made longer, has no end to scroll to.
    if (isAtEnd && state === 'idle') load()
  }, [isAtEnd, nextMonth?.id, state])

  return {state, load, hasMore: nextMonth !== undefined} as const
}
