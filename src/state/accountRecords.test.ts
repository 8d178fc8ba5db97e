import {pick} from 'es-toolkit'

import {showAlert} from '@/platform/dialogs/dialogs'

import {VINS} from '../../simulator/seed/devices'
import {startSignedIn} from '../../test/startSignedIn'
import {createCurfew, deleteCurfew, fetchCurfews} from './curfews/actions'
import {changeDriveAlerts, fetchDriveAlertsSettings} from './driveAlerts/actions'
import {getDriveAlertSettings} from './driveAlerts/selectors'
import {newCurfew} from './fences/fence'
import {fetchGeoZones, switchGeoZone} from './geoZones/actions'
import {getGeoZonesListBySelectedVehicleId} from './geoZones/selectors'
import {serverNow} from './serverClock/serverClock'
import {fetchSpeedBands, saveSpeedBands} from './speedBands/actions'
import {fetchDays} from './tripDays/actions'
import {isMonthHeader} from './tripDays/tripRows'
import {fetchMonths} from './tripMonths/actions'
import {
  associateTripTag,
  bulkDeleteTrip,
  deleteTrip,
  fetchTripAndSummaryAndBandsAndDriveAlerts,
} from './trips/actions'
import {selectTripByVehicleIdAndTripId} from './trips/selectors'
import type {TripTag} from './user/account'
import {decode, empty} from './VINDecoding/actions'
import {bulkFetchVehicles, fetchVehicle, patchVehicle, putVehicleOdometer} from './vehicles/actions'
import {getSortedVehicleIdsList, getVehicleByVehicleId} from './vehicles/selectors'

jest.mock('@/platform/dialogs/dialogs', () => ({showAlert: jest.fn()}))

let application: Awaited<ReturnType<typeof startSignedIn>>
let vehicleId: string
let userId: string

const state = () => application.state()
const send: typeof application.send = (...request) => application.send(...request)

beforeAll(async () => {
  application = await startSignedIn()
  vehicleId = application.vehicleId
  userId = application.userId
})
afterAll(() => application.simulator.close())

test('vehicles', async () => {
  const vehicle = () => getVehicleByVehicleId(state(), {vehicleId})!
  const ids = getSortedVehicleIdsList(state())
  await send(bulkFetchVehicles(ids.map(id => ({vehicleId: id}))))
  expect(vehicle()).toMatchObject({
    displayName: 'Blue Comet',
    isRunning: true,
    realTimeDataIntervalMs: 5000,
  })
  expect(getSortedVehicleIdsList(state())).toEqual(ids)
  expect(serverNow()).toBeCloseTo(application.simulator.clock.now(), -4)

  const instructions = [{op: 'add' as const, path: '/nickName', value: 'Red Comet'}]
  await send(patchVehicle({vehicleId, instructions}))
  await send(putVehicleOdometer({vehicleId, value: 12_345}))
  await send(fetchVehicle({vehicleId, reverseGeocodeAddress: true}))
  expect(vehicle()).toMatchObject({
    displayName: 'Red Comet',
    odometer: {value: 12_345},
    address: expect.stringContaining(','),
  })

  await send(decode(VINS.decodable))
  expect(state().VINDecoding.data).toMatchObject({
    vin: VINS.decodable,
    model: {make: expect.any(String)},
  })
  application.dispatch(empty())
  expect(state().VINDecoding.data).toBeNull()
})

test('trips, their days and months', async () => {
  const rows = () => state().tripDays.data?.[vehicleId] ?? []
  const trips = () => rows().flatMap(row => (isMonthHeader(row) ? [] : (row.trips ?? [])))
  await send(fetchMonths({vehicleId}))
  const months = state().tripMonths.data![vehicleId]!
  for (const month of months.slice(0, 2)) await send(fetchDays(month))
  expect(rows().filter(isMonthHeader)).toEqual(
    months.slice(0, 2).map(month => pick(month, ['id', 'label'])),
  )

  const trip = fetchTripAndSummaryAndBandsAndDriveAlerts({vehicleId, userId, bands: true})
  await send(trip)
  const [latest, second, third] = trips()
  const stored = selectTripByVehicleIdAndTripId(state(), {vehicleId, tripId: latest!._id})
  expect(stored).toMatchObject({inProgress: true, summary: {bands: expect.any(Array)}})
  expect(state().speedBands.data).toHaveProperty(vehicleId)
  expect(getDriveAlertSettings(state(), {vehicleId})).toBeDefined()

  // Changes of one kind that follow each other at once all reach the service.
  const tag = (tripTag: TripTag) =>
    send(associateTripTag({vehicleId, tripId: third!._id, userId, tripTag}))
  const tags = Object.values(state().user.data!.tripLegTags).slice(0, 2)
  await Promise.all([...tags.map(tag), send(deleteTrip({vehicleId, tripId: second!._id}))])
  const shown = rows()
  await send(fetchDays(months[0]!))
  expect(trips().map(({_id}) => _id)).not.toContain(second!._id)
  expect(trips().find(({_id}) => _id === third!._id)?.tagIds).toEqual(
    expect.arrayContaining(tags.map(({id}) => id)),
  )
  expect(rows().length).toBe(shown.length)
})

test('of several trips those that could not be deleted come back, and the user is informed', async () => {
  const before = state().tripDays.data![vehicleId]!
  const [first, second] = before.flatMap(row => (isMonthHeader(row) ? [] : (row.trips ?? [])))
  const deletion = bulkDeleteTrip([first!, second!].map(({_id}) => ({vehicleId, tripId: _id})))
  await application.failNext('DELETE', `*/triplegs/${second!._id}`)
  const shown = () =>
    state()
      .tripDays.data![vehicleId]!.flatMap(row => (isMonthHeader(row) ? [] : (row.trips ?? [])))
      .map(({_id}) => _id)
  const sent = send(deletion)
  expect(shown()).not.toContain(second!._id)
  expect(await sent).toBe('error')
  const trips = shown()
  expect(trips).toContain(second!._id)
  expect(trips).not.toContain(first!._id)
  expect(showAlert).toHaveBeenCalledWith('Oops', 'We were unable to successfully delete your trip.')
})

test('speed bands', async () => {
  const bands = () => state().speedBands.data![vehicleId]!
  await send(fetchSpeedBands({vehicleId}))
  const before = bands()
  await send(fetchSpeedBands({vehicleId}))
  expect(bands()).toBe(before)
  const changed = [{speed: 55, color: '#E92C3B'}]
  await send(saveSpeedBands({...before, vehicleId, userId, bands: changed}))
  await send(fetchSpeedBands({vehicleId}))
  expect(bands()).toMatchObject({_id: before._id, bands: [{speed: 55, color: '#e92c3b'}]})

  await application.answerNext('GET', '*/speedbands', [])
  await send(fetchSpeedBands({vehicleId}))
  expect(bands()).toEqual({bands: []})
  await send(saveSpeedBands({...bands(), vehicleId, userId}))
  expect(bands()).toEqual({_id: before._id, __v: expect.any(Number), bands: []})
})

test('alert settings', async () => {
  const settings = () => getDriveAlertSettings(state(), {vehicleId})!
  await send(fetchDriveAlertsSettings({userId}))
  expect(Object.keys(state().driveAlerts.data!).length).toBeGreaterThan(1)

  const {maxSpeed, tripStart} = settings()
  const change = (path: string, value: unknown) =>
    changeDriveAlerts(settings(), [{op: 'replace', path, value}])
  const speed = {enabled: !maxSpeed!.enabled, value: 81}
  await application.failNext('PATCH', '/drive-alerts/*')
  const failing = send(change('/tripStart/enabled', !tripStart!.enabled))
  const succeeding = send(change('/tripSummary/maxSpeed', speed))
  expect(settings()).toMatchObject({maxSpeed: speed, tripStart: {enabled: !tripStart!.enabled}})

  expect(await Promise.all([failing, succeeding])).toEqual(['error', 'success'])
  const shown = settings()
  expect(shown).toMatchObject({maxSpeed: speed, tripStart})
  await send(fetchDriveAlertsSettings({vehicleId, userId}))
  expect(settings()).toBe(shown)
})

test('geo-zones and curfews', async () => {
  const zones = () => getGeoZonesListBySelectedVehicleId(state(), {vehicleId})
  await send(fetchGeoZones({vehicleId}))
  const [zone] = zones()
  await send(switchGeoZone(zone!, !zone!.isActive))
  await send(fetchGeoZones({vehicleId}))
  expect(zones()[0]!.isActive).toBe(!zone!.isActive)

  const curfews = () => Object.values(state().curfews.data![vehicleId]!)
  await send(fetchCurfews({vehicleId}))
  const before = curfews()
  const draft = {...newCurfew({vehicleId, createdBy: userId, vin: zone!.vin}), name: 'Every day'}
  await send(createCurfew(vehicleId, draft))
  await send(fetchCurfews({vehicleId}))
  const created = curfews().find(({name}) => name === 'Every day')!
  expect(created.schedule).toHaveLength(7)
  await send(deleteCurfew(created._id, vehicleId))
  expect(curfews()).toEqual(before)
})

test('a sign-out removes everything but the values that the phone keeps for its user', async () => {
  expect(application.signOut()).toEqual(['hasLoggedIn', 'rememberedEmail'])
})
