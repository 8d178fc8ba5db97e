/*
 * Works out from the vehicle's months and the ids of those already fetched which month comes next,
 * and requests its days when load is called. The caller gets load together with a state to show
 * for it. A month that turns out to have no days calls load again by itself.
 */
import {useSelector} from 'react-redux'

import type {SuccessEntry} from '@/state/requests/createSlice'
import {useAsyncActionDispatcher} from '@/state/requests/useAsyncActionDispatcher'
import {useOutcome} from '@/state/requests/useOutcome'
import type {RootState} from '@/state/rootReducer'
import {FETCH_DAYS, fetchDays} from '@/state/tripDays/actions'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

import {useSelectedVehicleId} from '../../selection'
import {getNextMonth} from '../monthsToFetch'
import {useTripsBottomSheetContext} from '../tripSheets'
import {useTripMonths} from '../useTripMonths'

/**
 * One shared array: a new one from the selector each time would count as a change and cause
 * needless renders.
 */
const noIds: readonly string[] = []

/** Loads the trips before those in the list, a month at a time. */
export function useOlderTrips() {
  const vehicleId = useSelectedVehicleId()
  const {name} = useTripsBottomSheetContext()
  const utcOffset = useSelector(
    (state: RootState) => getVehicleByVehicleId(state, {vehicleId})?.utcOffset,
  )
  const fetchedMonthIds = useSelector(
    (state: RootState) => (vehicleId && state.tripDays.fetchedMonthIds[vehicleId]) || noIds,
  )
  const nextMonth = getNextMonth(useTripMonths() ?? [], fetchedMonthIds)
  const [outcome, [request]] = useAsyncActionDispatcher('tripDays', fetchDays)

  const {isLoading, error} = outcome

  const load = () => {
    // Repeated calls do not pile up: nothing is requested during a request or when no month is
    // left.
    if (!vehicleId || !nextMonth || isLoading) return
    // The identifier starts with the sheet's name, the form in which useAbortInFlightRequestsOnPop
    // looks for it.
    request({
      ...nextMonth,
      vehicleId,
      utcOffset,
      requestTaskIdentifier: `${name}/${FETCH_DAYS}`,
    })
  }
  useOutcome(outcome, {
    onSuccess({data}: SuccessEntry<{days?: unknown[]}>) {
      // Nothing was added that the user could scroll to.
      if (data?.days?.length === 0) load()
    },
  })

  return {
    state: isLoading ? ('loading' as const) : error ? ('failed' as const) : ('idle' as const),
    load,
  }
}
