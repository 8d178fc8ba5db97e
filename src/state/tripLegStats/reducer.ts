import {mapKeys} from 'es-toolkit'

import {LOGGED_OUT} from '../authentication/actions'
import {keepIfEqual} from '../keepIfEqual'
import type {ResponsePayload, StatusAction} from '../requests/actions'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {
  FETCH_TRIP_LEG_STATS,
  SET_AVERAGE_BY_INDEX_FILTER,
  SET_DATE_RANGE_DAYS_FILTER,
  SET_DATE_RANGE_FILTER,
  SET_TAGS_FILTER,
  type StatsDateRange,
} from './actions'

/** The service's names for the totals. Times are in seconds, distances in miles, fuel in gallons. */
const TOTALS = {
  TotalTripTime: 'totalTripTime',
  TotalDistance: 'totalDistance',
  TotalIdlingTime: 'totalIdlingTime',
  TotalFuelUsed: 'totalFuelUsed',
  MaxSpeed: 'maxSpeed',
  TotalHardBrakingCounts: 'totalHardBrakingCounts',
  TotalHardAccelerationCounts: 'totalHardAccelerationCounts',
  TotalOverSpeedCounts: 'totalOverSpeedCounts',
  TotalOverSpeedMiles: 'totalOverSpeedMiles',
} as const
const names: Readonly<Record<string, string>> = TOTALS

/** Empty when there were no trips. */
export type TripLegStats = Partial<Record<(typeof TOTALS)[keyof typeof TOTALS] | 'count', number>>

export interface TripLegStatsFilters {
  /** The index in `STATS_AVERAGE_TYPES`. */
  averageByIndex: number
  dateRange: StatsDateRange
  /** Ids of trip tags; none means all trips. */
  tags: readonly string[]
}

export interface TripLegStatsState extends RequestState<TripLegStats> {
  filters: TripLegStatsFilters
}

export const tripLegStatsReducer: SliceReducer<TripLegStatsState> = createSlice({
  initialState: {
    data: null,
    filters: {averageByIndex: 0, dateRange: {days: 30}, tags: []},
    ...noRequests,
  },
  fetches: {
    [FETCH_TRIP_LEG_STATS]: (_, {payload}: StatusAction<ResponsePayload<Record<string, number>>>) =>
      mapKeys(payload!.data, (_total, name) => names[name] ?? name),
  },
  cases: {
    [SET_AVERAGE_BY_INDEX_FILTER]: (state, averageByIndex: number) =>
      setFilters(state, {averageByIndex}),
    [SET_DATE_RANGE_DAYS_FILTER]: (state, days: number) => setFilters(state, {dateRange: {days}}),
    [SET_DATE_RANGE_FILTER]: (state, dateRange: StatsDateRange) => setFilters(state, {dateRange}),
    [SET_TAGS_FILTER]: (state, tags: readonly string[]) => setFilters(state, {tags}),
  },
  resetOn: LOGGED_OUT,
})

/** The tags are set whenever the account is fetched, mostly unchanged. A new object would cause the statistics
 * to be fetched again. */
const setFilters = (
  state: TripLegStatsState,
  changes: Partial<TripLegStatsFilters>,
): TripLegStatsState => ({
  ...state,
  filters: keepIfEqual(state.filters, {...state.filters, ...changes}),
})
