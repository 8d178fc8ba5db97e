import {number, record} from '../readers'
import {createPlainAction} from '../requests/actions'
import {path} from '../requests/path'

/** What totals are divided by. A filter holds the index in this list. */
export const STATS_AVERAGE_TYPES = {trip: 'Trip', day: 'Day', week: 'Week'} as const

/** Days of the calendar, such as "2026-09-04". The last one may come first. */
export interface PickedDays {
  startDate: string
  endDate: string
}

/** A number of days back from today, or what the user has picked. */
export type StatsDateRange = {days: number} | PickedDays

/** Times are in seconds, distances in miles, fuel in gallons. Empty when there were no trips. */
const Totals = record({
  count: number,
  TotalTripTime: number,
  TotalDistance: number,
  TotalIdlingTime: number,
  TotalFuelUsed: number,
  MaxSpeed: number,
  TotalHardBrakingCounts: number,
  TotalHardAccelerationCounts: number,
  TotalOverSpeedCounts: number,
  TotalOverSpeedMiles: number,
})

interface StatsToFetch {
  vehicleId: string
  startDate: string
  endDate: string
  /** Ids of trip tags: trips with at least one of them count. */
  tags?: readonly string[]
}

export const FETCH_TRIP_LEG_STATS = 'tripLegStats/FETCH_TRIP_LEG_STATS'
export const fetchTripLegStats = createPlainAction(
  FETCH_TRIP_LEG_STATS,
  ({vehicleId, startDate, endDate, tags}: StatsToFetch) => ({
    request: {
      url: path`/vehicles/${vehicleId}/drive/aggregate`,
      params: {startdate: startDate, enddate: endDate, tags},
      answer: Totals,
    },
  }),
  // Only one set of statistics is stored: a late answer for another vehicle must not replace it.
  () => ({requestTaskIdentifier: FETCH_TRIP_LEG_STATS}),
)

export const SET_AVERAGE_BY_INDEX_FILTER = 'tripLegStats/SET_AVERAGE_BY_INDEX_FILTER'
export const setAverageByIndexFilter = createPlainAction<number>(SET_AVERAGE_BY_INDEX_FILTER)

export const SET_DATE_RANGE_DAYS_FILTER = 'tripLegStats/SET_DATE_RANGE_DAYS_FILTER'
export const setDateRangeDaysFilter = createPlainAction<number>(SET_DATE_RANGE_DAYS_FILTER)

export const SET_DATE_RANGE_FILTER = 'tripLegStats/SET_DATE_RANGE_FILTER'
export const setDateRangeFilter = createPlainAction(
  SET_DATE_RANGE_FILTER,
  (startDate: string, endDate: string) => ({startDate, endDate}),
)

export const SET_TAGS_FILTER = 'tripLegStats/SET_TAGS_FILTER'
export const setTagsFilter = createPlainAction<readonly string[]>(SET_TAGS_FILTER)
