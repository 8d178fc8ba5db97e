import {answered} from '../../../test/answered'
import {loggedOut} from '../authentication/actions'
import type {Action} from '../requests/actions'
import {fetchMonths} from '../tripMonths/actions'
import {tripMonthsReducer} from '../tripMonths/reducer'
import {removeVehicles} from '../vehicles/actions'
import {dissociate, fetchDays, fetchDaysForMultipleMonths} from './actions'
import {tripDaysReducer as reduce, type TripDaysState} from './reducer'

const march = {year: 2024, month: 3, label: 'March 2024'}
const february = {year: 2024, month: 2, label: 'February 2024'}
const december = {year: 2023, month: 12, label: 'December 2023'}
const january = {year: 2024, month: 1, label: 'January 2024'}

const day = (date: string) => ({
  key: date,
  id: date,
  date,
  trips: [
    {
      _id: `trip ${date}`,
      vehicleId: 'a',
      start: {timeStamp: `${date}T12:00:00.000Z`, timeZone: '+0000'},
    },
  ],
})

const run = (state: TripDaysState | undefined, ...actions: Action[]) =>
  actions.reduce<TripDaysState>(reduce, reduce(state, {type: 'start'}))

beforeEach(() => jest.useFakeTimers({now: 0}))

test('months are fetched one by one, and a late answer for the same month is ignored', () => {
  const late = fetchDays({vehicleId: 'a', ...march})
  const lateOther = fetchDays({vehicleId: 'a', ...december})
  expect(late.payload.request.url).toBe('/vehicles/a/drive/aggregated/2024/2')
  jest.setSystemTime(1)
  const state = run(
    undefined,
    answered(fetchDays({vehicleId: 'a', ...march}), {days: []}),
    answered(fetchDays({vehicleId: 'a', ...january}), {days: [day('2024-01-31')]}),
    answered(fetchDays({vehicleId: 'a', ...february}), {days: [day('2024-02-01')]}),
  )
  expect(state.data!.a).toEqual([
    {id: '202402', label: 'February 2024'},
    day('2024-02-01'),
    {id: '202401', label: 'January 2024'},
    day('2024-01-31'),
  ])
  expect(state.fetchedMonthIds.a).toEqual(['202403', '202402', '202401'])
  expect(state.initialValues.a).toEqual({dayId: undefined, expandedDayIndex: 1})

  const again = run(
    state,
    answered(fetchDays({vehicleId: 'a', ...february}), {days: [day('2024-02-01')]}),
  )
  expect(again.data!.a).toBe(state.data!.a)
  expect(run(state, answered(late, {days: [day('2024-03-01')]})).data).toBe(state.data)
  const older = run(state, answered(lateOther, {days: [day('2023-12-24')]}))
  expect(older.data!.a!.at(-1)).toEqual(day('2023-12-24'))
})

test('all days begin by the same clock, also while those of another one are on their way', () => {
  const older = fetchDays({vehicleId: 'a', utcOffset: '-0500', ...february})
  const ofSummer = answered(fetchDays({vehicleId: 'a', utcOffset: '-0500', ...march}), {
    days: [day('2024-03-02')],
  })
  const ofWinter = answered(
    fetchDaysForMultipleMonths({vehicleId: 'a', utcOffset: '-0600', months: [march]}),
    [{statusCode: 200, data: {days: [day('2024-03-01')]}}],
  )
  const state = run(undefined, ofSummer, ofWinter, answered(older, {days: [day('2024-02-01')]}))
  expect(state.data!.a).toEqual([{id: '202403', label: 'March 2024'}, day('2024-03-01')])
  expect(state.utcOffsets).toEqual({a: '-0600'})
})

test('an answer without its list leaves the known days and months', () => {
  const fetch = fetchDays({vehicleId: 'a', ...march})
  const state = run(undefined, answered(fetch, {days: [day('2024-03-05')]}))
  const several = fetchDaysForMultipleMonths({vehicleId: 'a', months: [march, february]})
  const items = [{}, {days: null}].map(data => ({statusCode: 200, data}))
  expect(run(state, answered(fetch, {}), answered(several, items)).data).toEqual(state.data)
  expect(run(undefined, answered(fetch, {})).data).toEqual({a: []})

  const months = fetchMonths({vehicleId: 'a'})
  const known = tripMonthsReducer(undefined, answered(months, {months: [march]}))
  expect(tripMonthsReducer(known, answered(months, {})).data).toEqual(known.data)
  expect(tripMonthsReducer(undefined, answered(months, {})).data).toEqual({a: []})
})

test('a clock that is set back stops no trips', () => {
  const months = (action: Action) => answered(action, {months: [march]})
  const earlier = fetchDays({vehicleId: 'a', ...march})
  const earlierMonths = tripMonthsReducer(undefined, months(fetchMonths({vehicleId: 'a'})))
  jest.setSystemTime(-3_600_000)
  const later = answered(fetchDays({vehicleId: 'a', ...march}), {days: [day('2024-03-05')]})
  const state = run(undefined, answered(earlier, {days: []}), later)
  expect(state.data!.a).toContainEqual(day('2024-03-05'))
  const laterMonths = tripMonthsReducer(earlierMonths, months(fetchMonths({vehicleId: 'a'})))
  expect(laterMonths.dataLastFetched! > earlierMonths.dataLastFetched!).toBe(true)
})

test('several months open on the trip of a moment, also around the end of one', () => {
  const fetch = fetchDaysForMultipleMonths({
    vehicleId: 'a',
    months: [march, february, january],
    initialTripTime: '2024-02-01T03:00:00.000Z',
  })
  const days = [[day('2024-03-05')], [day('2024-02-09')], [day('2024-01-31'), day('2024-01-02')]]
  const items = days.map(days => ({statusCode: 200, data: {days}}))
  const state = run(undefined, answered(fetch, items))
  const {dayId, expandedDayIndex, tripId} = state.initialValues.a!
  expect(state.data!.a![expandedDayIndex]).toMatchObject({key: '2024-01-31'})
  expect({dayId, tripId}).toEqual({dayId: '2024-01-31', tripId: 'trip 2024-01-31'})

  // Fetching again keeps the list as the user has it.
  const emptied = items.map((item, index) =>
    index === 1 ? {statusCode: 200, data: {days: []}} : item,
  )
  const later = run(state, answered(fetch, emptied))
  expect(later.fetchedMonthIds.a).toEqual(['202403', '202401'])
  expect(later.initialValues.a).toBe(state.initialValues.a)
})

test.each([
  {name: 'removed', action: removeVehicles({vehicleIds: ['a']}), isKnown: true},
  {name: 'no longer looked at', action: dissociate({vehicleId: 'a'}), isKnown: true},
  {name: 'of somebody who has signed out', action: loggedOut('token'), isKnown: false},
])('nothing is left of a vehicle that is $name', ({action, isKnown}) => {
  const fetch = fetchDays({vehicleId: 'a', utcOffset: '-0500', ...march})
  const state = run(undefined, answered(fetch, {days: []}))
  const {data, fetchedMonthIds, initialValues, utcOffsets, askedAt} = run(state, action)
  expect({data, fetchedMonthIds, initialValues, utcOffsets}).toEqual({
    data: isKnown ? {} : null,
    fetchedMonthIds: {},
    initialValues: {},
    utcOffsets: {},
  })
  expect(askedAt).toEqual(isKnown ? state.askedAt : {})
  expect(run(undefined, action).data).toBeNull()
})
