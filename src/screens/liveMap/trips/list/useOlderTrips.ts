import {useEffect} from 'react'

import {useOlderRows} from '@/components/ServerData/useOlderRows'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import type {RootState} from '@/state/rootReducer'
import {FETCH_DAYS, fetchDays} from '@/state/tripDays/actions'
import {useSelector} from '@/state/useSelector'

import {useSheetVehicleId, useUtcOffsetOfDays} from '../../selection'
import {getNextMonth} from '../monthsToFetch'
import {identifyRequest} from '../sheetRequests'
import {useTripTimelineSheet} from '../tripSheets'
import {useTripMonths} from '../useTripMonths'

const noIds: readonly string[] = []

/** Loads older trips, a month at a time, as long as the end of the list is near, even after a month without
 * trips. */
export function useOlderTrips(isEndNear: boolean) {
  const vehicleId = useSheetVehicleId()
  const {name} = useTripTimelineSheet()
  const utcOffset = useUtcOffsetOfDays()
  const fetchedMonthIds = useSelector(
    (state: RootState) => (vehicleId && state.tripDays.fetchedMonthIds[vehicleId]) || noIds,
  )
  const nextMonth = getNextMonth(useTripMonths() ?? [], fetchedMonthIds)
  const {state, request} = useOlderRows()

  const load = useLatestCallback(() => {
    if (!vehicleId || !nextMonth) return
    const requestTaskIdentifier = identifyRequest(name, FETCH_DAYS)
    request(fetchDays({...nextMonth, vehicleId, utcOffset, requestTaskIdentifier}))
  })
  useEffect(() => {
    if (isEndNear && state === 'idle') load()
  }, [isEndNear, load, nextMonth?.id, state])

  return {state, load, hasMore: nextMonth !== undefined} as const
}
