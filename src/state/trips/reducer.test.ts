import {omit} from 'es-toolkit'

import {answered} from '../../../test/answered'
import {driveAlertsReducer} from '../driveAlerts/reducer'
import type {Action} from '../requests/actions'
import {isBatchAccepted} from '../requests/batch'
import {speedBandsReducer} from '../speedBands/reducer'
import {
  dissociateTripSummary,
  fetchTripAndSummary,
  fetchTripAndSummaryAndBandsAndDriveAlerts,
} from './actions'
import {type TripsState, tripsReducer} from './reducer'
import {DEFAULT_SPEED_BAND_COLOR} from './trip'

const trip = (minutes: number, summary: object) => ({
  id: 't',
  vehicleId: 'a',
  lastUpdated: `2024-03-05T14:0${minutes}:00.000Z`,
  summary,
})
const route = [{latitude: 41, longitude: -87}]

const fetched = (data: unknown) => answered(fetchTripAndSummary({vehicleId: 'a'}), data)
const run = (...actions: Action[]) =>
  actions.reduce<TripsState>(tripsReducer, tripsReducer(undefined, {type: 'start'})).data?.a?.t

test('a trip is never replaced by what it was before', () => {
  const newer = fetched(trip(2, {route}))
  expect(run(newer, fetched(trip(1, {})))).toMatchObject(trip(2, {route}))
  expect(run(newer, fetched(trip(2, {})))?.summary?.route).toBeUndefined()
  const datedAhead = fetched({...trip(2, {route}), lastUpdated: '2099-01-01T00:00:00.000Z'})
  expect(run(datedAhead, newer)).toMatchObject(trip(2, {route}))
})

test.each([
  {name: 'coloured', summary: {route, bands: [{}]}, plainPath: undefined},
  {name: 'plain', summary: {route, bands: []}, plainPath: route},
])('a $name path is kept once', ({summary, plainPath}) => {
  expect(run(fetched(trip(1, summary)))?.summary?.route).toEqual(plainPath)
})

test('what has happened at an unknown place counts, and has none', () => {
  const timestamp = '2024-03-05T14:00:00.000Z'
  const known = {latitude: 41, longitude: -87}
  const unknown = {latitude: null, longitude: null}
  const offTheGlobe = {latitude: 91, longitude: 181}
  const summary = {
    startCoordinate: offTheGlobe,
    vehicleCoordinate: known,
    endCoordinate: null,
    maxSpeed: {value: 70, coordinate: unknown, timestamp},
    bounds: [known, unknown],
    bands: [{key: 'a', paths: [[known, offTheGlobe], [unknown]]}],
    idleEvents: [
      {value: 5, coordinate: null, timestamp},
      {value: 6, coordinate: known, timestamp},
    ],
  }
  expect(run(fetched(trip(1, summary)))?.summary).toEqual({
    vehicleCoordinate: known,
    maxSpeed: {value: 70, timestamp},
    bounds: [known],
    bands: [{key: 'a', color: DEFAULT_SPEED_BAND_COLOR, paths: [[known], []]}],
    idleEvents: [
      {value: 5, timestamp},
      {value: 6, coordinate: known, timestamp},
    ],
  })
})

test('the drawing of a trip can be forgotten alone', () => {
  const whole = fetched(trip(1, {route}))
  const left = run(whole, dissociateTripSummary('a', 't'))
  expect(left).toEqual(omit(run(whole)!, ['summary']))
  expect(run(dissociateTripSummary('a', 't'))).toBeUndefined()
})

test('only what is asked for goes into the query', () => {
  const {params} = fetchTripAndSummary({vehicleId: 'a', _id: 't', containsTime: null}).payload
    .request
  expect(params).toEqual({_id: 't', defaultColor: '#9e9e9e', overspeedColor: '#9e9e9e'})
})

test.each([
  {codes: [200, 404, 200], isAccepted: true, stored: {trips: true, bands: false, alerts: true}},
  {codes: [404, 200, 404], isAccepted: true, stored: {trips: false, bands: true, alerts: false}},
  {codes: [404, 500, 404], isAccepted: false, stored: {trips: false, bands: false, alerts: false}},
])('a batch answered with $codes', ({codes, isAccepted, stored}) => {
  const fetch = fetchTripAndSummaryAndBandsAndDriveAlerts({vehicleId: 'a', userId: 'u'})
  const bodies = [
    trip(1, {}),
    [{_id: 's', vehicleId: 'a', bands: [{speed: 55, color: '#FF0000'}]}],
    {_id: 'd', vehicleId: 'a', tripStart: {enabled: true}, tripSummary: {}},
  ]
  const items = codes.map((statusCode, index) => ({
    statusCode,
    data: statusCode === 200 ? bodies[index] : {message: 'no'},
  }))
  const success = answered(fetch, items)
  expect(isBatchAccepted(fetch.payload.request, success.payload!)).toBe(isAccepted)
  expect({
    trips: Boolean(tripsReducer(undefined, success).data),
    bands: Boolean(speedBandsReducer(undefined, success).data),
    alerts: Boolean(driveAlertsReducer(undefined, success).data),
  }).toEqual(stored)
})
