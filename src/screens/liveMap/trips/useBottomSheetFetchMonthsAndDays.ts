import type {BottomSheet} from '@/components/Sheet/bottomSheet.types'
import {type Fetch, useFetchWhile} from '@/state/requests/useFetchWhile'
import type {RootState} from '@/state/rootReducer'
import {
  FETCH_DAYS,
  FETCH_DAYS_FOR_MULTIPLE_MONTHS,
  fetchDays,
  fetchDaysForMultipleMonths,
} from '@/state/tripDays/actions'
import {FETCH_MONTHS, fetchMonths} from '@/state/tripMonths/actions'
import type {TripMonth} from '@/state/tripMonths/month'
import {useSelector} from '@/state/useSelector'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

import {useSheetVehicleId, useUtcOffsetOfDays} from '../selection'
import {useIsSheetInUse} from '../sheets/useIsSheetInUse'
import {getMonthsToFetch} from './monthsToFetch'
import {identifyRequest} from './sheetRequests'
import {useLinkedTime} from './tripsSheetProps'
import {useTripMonths} from './useTripMonths'
import {useVehicleReports} from './useVehicleReports'

/** Loads the first part of the list: the months, and the days of the newest month, or of all months back to a
 * linked trip. Updates them with each report of the vehicle. Once its clock has changed, days begin at another moment, and
 * all that are listed are loaded anew. */
export function useBottomSheetFetchMonthsAndDays({context}: {context: BottomSheet}): Fetch {
  const vehicleId = useSheetVehicleId()
  const utcOffset = useSelector(
    (state: RootState) => getVehicleByVehicleId(state, {vehicleId})?.utcOffset,
  )
  const isInUse = useIsSheetInUse(context)
  const months = useFetchWhile(
    isInUse,
    (ofVehicle: Pick<TripMonth, 'vehicleId'> & {utcOffset?: string}) =>
      fetchMonths({
        ...ofVehicle,
        requestTaskIdentifier: identifyRequest(context.name, FETCH_MONTHS),
      }),
    vehicleId ? [{vehicleId, utcOffset}] : null,
  )
  useVehicleReports(isInUse ? vehicleId : null, months.refresh)

  const isAnswered = months.status === 'answered'
  const known = useTripMonths() ?? []
  const days = useDaysFetch(context, isAnswered ? known : [], utcOffset)
  return isAnswered && known.length > 0 ? days : months
}

/** Loads the days after each answer about the months, which begin with the newest. */
function useDaysFetch(
  {name}: BottomSheet,
  months: readonly TripMonth[],
  utcOffset: string | undefined,
) {
  const [newest] = months
  const time = useLinkedTime()
  const offsetOfDays = useUtcOffsetOfDays()
  const hasDays = useSelector(({tripDays}: RootState) =>
    Boolean(newest && tripDays.data?.[newest.vehicleId]),
  )
  const oldestListed = useSelector(
    ({tripDays}: RootState) => (newest && tripDays.fetchedMonthIds[newest.vehicleId]?.at(-1)) ?? '',
  )
  const answeredAt = useSelector(({tripMonths}: RootState) => tripMonths.dataLastFetched)
  // Reports may come faster than answers.
  const isFetchingDays = useSelector(({tripDays}: RootState) => tripDays.loading.length > 0)

  const createAction = (newest: TripMonth, utcOffset: string | undefined, _answeredAt: unknown) => {
    const {vehicleId} = newest
    const linked = !hasDays && time && getMonthsToFetch(time, months)
    const outdated =
      hasDays && offsetOfDays !== utcOffset && months.filter(({id}) => id >= oldestListed)
    const several = linked || outdated
    return several
      ? fetchDaysForMultipleMonths({
          vehicleId,
          utcOffset,
          months: several,
          initialTripTime: time,
          requestTaskIdentifier: identifyRequest(name, FETCH_DAYS_FOR_MULTIPLE_MONTHS),
        })
      : fetchDays({
          ...newest,
          utcOffset,
          requestTaskIdentifier: identifyRequest(name, FETCH_DAYS),
        })
  }
  return useFetchWhile(
    // The months are only fetched while the sheet is in use.
    true,
    createAction,
    newest && !isFetchingDays ? [newest, utcOffset, answeredAt] : null,
  )
}
