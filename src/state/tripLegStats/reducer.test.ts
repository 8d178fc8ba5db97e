import {answered} from '../../../test/answered'
import {setTimeZone} from '../../../test/setTimeZone'
import {loggedOut} from '../authentication/actions'
import {type Action} from '../requests/actions'
import {
  fetchTripLegStats,
  setAverageByIndexFilter,
  setDateRangeDaysFilter,
  setDateRangeFilter,
  setTagsFilter,
} from './actions'
import {type TripLegStatsState, tripLegStatsMigrations, tripLegStatsReducer} from './reducer'

const reduce = (state: TripLegStatsState | undefined, ...actions: Action[]) =>
  actions.reduce<TripLegStatsState | undefined>(tripLegStatsReducer, state)!

const march = ['2024-03-01', '2024-03-31'] as const
const [startDate, endDate] = march

test.each([
  {actions: [], dateRange: {days: 30}},
  {actions: [setDateRangeFilter(...march)], dateRange: {startDate, endDate}},
  {actions: [setDateRangeFilter(...march), setDateRangeDaysFilter(7)], dateRange: {days: 7}},
])('a range of days and one of dates exclude each other: $dateRange', ({actions, dateRange}) => {
  const {filters} = reduce(undefined, setAverageByIndexFilter(2), setTagsFilter(['t']), ...actions)
  expect(filters).toEqual({averageByIndex: 2, tags: ['t'], dateRange})
})

test('filters that stay the same ask for no new statistics; a sign-out drops them', () => {
  const filtered = reduce(undefined, setTagsFilter(['t']))
  expect(reduce(filtered, setTagsFilter(['t'])).filters).toBe(filtered.filters)
  expect(reduce(filtered, loggedOut('token')).filters.tags).toEqual([])
})

test('days that an earlier release has stored as instants are those that were picked', () => {
  setTimeZone('America/Chicago')
  const dateRange = {startDate: '2026-01-02T02:15:00.000Z', endDate: '2027-01-01T02:15:00.000Z'}
  const {filters} = tripLegStatsMigrations[0]({filters: {dateRange}})
  setTimeZone()
  expect(filters).toEqual({dateRange: {startDate: '2026-01-01', endDate: '2026-12-31'}})
})

test('the totals go by names of their own', () => {
  const fetch = fetchTripLegStats({vehicleId: 'a', startDate, endDate})
  const state = reduce(undefined, fetch, answered(fetch, {count: 12, TotalDistance: 80.5}))
  expect(state.data).toEqual({count: 12, totalDistance: 80.5})
})
