import {range} from 'es-toolkit'

import {now} from '@/platform/clock/clock'
import {formatDate, type Moment} from '@/platform/dates/dates'

import type {RootState} from '../rootReducer'
import {buildMonthLabel, parseMonthId} from '../tripMonths/month'
import {fetchDays, fetchDaysForMultipleMonths} from './actions'
import {selectUtcOffsetOfDays} from './selectors'
import {isMonthHeader} from './tripRows'

interface TripToFind {
  vehicleId: string
  tripId: string
  /** When the trip began. */
  time?: string
}

/** Fetches the day of a trip, which holds the trip's tags. The list must have no gaps: if the trip is not in it
 * yet, all months back to the trip are fetched. */
export function fetchDaysOfTrip(state: RootState, {vehicleId, tripId, time}: TripToFind) {
  const utcOffset = selectUtcOffsetOfDays(state, {vehicleId})
  const rows = state.tripDays.data?.[vehicleId] ?? []
  const day = rows.findIndex(
    row => !isMonthHeader(row) && row.trips?.some(({_id}) => _id === tripId),
  )
  const header = rows.slice(0, day + 1).findLast(isMonthHeader)
  if (header) {
    const {id, label} = header
    return fetchDays({vehicleId, utcOffset, label, ...parseMonthId(id)})
  }
  const months = listMonthsBackTo(time ?? now(), utcOffset)
  return fetchDaysForMultipleMonths({vehicleId, utcOffset, months})
}

/** All months from the present one back to the moment, in the vehicle's time zone. */
function listMonthsBackTo(time: Moment, utcOffset: string | undefined) {
  const countMonths = (moment: Moment) => {
    const [year = 0, month = 0] = formatDate(moment, 'dateField', utcOffset).split('-').map(Number)
    return year * 12 + month - 1
  }
  return range(countMonths(now()), countMonths(time) - 1, -1).map(count => {
    const [year, month] = [Math.floor(count / 12), (count % 12) + 1]
    return {year, month, label: buildMonthLabel(year, month)}
  })
}
