import {mapKeys} from 'es-toolkit'

import {formatDate} from '@/platform/dates/dates'

import {LOGGED_OUT} from '../authentication/actions'
import {keepIfEqual} from '../keepIfEqual'
import {success} from '../requests/actions'
import {on} from '../requests/cases'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {
  fetchTripLegStats,
  type PickedDays,
  type StatsDateRange,
  setAverageByIndexFilter,
  setDateRangeDaysFilter,
  setDateRangeFilter,
  setTagsFilter,
} from './actions'

/** The service's names for the totals. */
const NAMES = {
  count: 'count',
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

/** Empty when there were no trips. */
export type TripLegStats = Partial<Record<(typeof NAMES)[keyof typeof NAMES], number>>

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
  requests: [fetchTripLegStats],
  cases: [
    on(success(fetchTripLegStats), (state, {data}) => ({
      ...state,
      data: mapKeys(data, (_total, name) => NAMES[name] ?? name),
    })),
    on(setAverageByIndexFilter, (state, averageByIndex) => setFilters(state, {averageByIndex})),
    on(setDateRangeDaysFilter, (state, days) => setFilters(state, {dateRange: {days}})),
    on(setDateRangeFilter, (state, dateRange) => setFilters(state, {dateRange})),
    on(setTagsFilter, (state, tags) => setFilters(state, {tags})),
  ],
  resetOn: LOGGED_OUT,
})

export const tripLegStatsMigrations = {
  // A picked day used to be an instant, which is another day as soon as the phone is in another time zone.
  0(fields: {filters?: {dateRange?: Partial<PickedDays>}}) {
    const {startDate, endDate} = fields.filters?.dateRange ?? {}
    if (!startDate || !endDate) return fields
    const [start, end] = [startDate, endDate].map(date => formatDate(date, 'dateField'))
    return {filters: {...fields.filters, dateRange: {startDate: start, endDate: end}}}
  },
}

/** The tags are set whenever the account is fetched, mostly unchanged. A new object would cause the statistics
 * to be fetched again. */
const setFilters = (
  state: TripLegStatsState,
  changes: Partial<TripLegStatsFilters>,
): TripLegStatsState => ({
  ...state,
  filters: keepIfEqual(state.filters, {...state.filters, ...changes}),
})
