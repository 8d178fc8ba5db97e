import axios from 'axios'

import {startSignedIn} from '../../test/startSignedIn'
import {archiveAlerts, deleteAlert, fetchAlerts} from './alerts/actions'
import {selectAlertsOfTab} from './alerts/selectors'
import {putStep} from './deviceProvisioning/actions'
import {changeDriveAlerts, fetchDriveAlertsSettings} from './driveAlerts/actions'
import {getDriveAlertSettings} from './driveAlerts/selectors'
import {fetchGeoZones, switchGeoZone} from './geoZones/actions'
import {getGeoZonesListBySelectedVehicleId} from './geoZones/selectors'
import type {Action} from './requests/actions'
import {fetchDays} from './tripDays/actions'
import {isMonthHeader} from './tripDays/tripRows'
import {deleteTrip} from './trips/actions'
import {changePreferredUnits, createTag, fetchAccount} from './user/actions'
import {createVehicle, fetchVehicle, patchVehicle, updateVehiclesOrder} from './vehicles/actions'
import {
  getSortedVehicleIdsList,
  getSortedVehiclesList,
  getVehicleByVehicleId,
} from './vehicles/selectors'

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

const rules = () => getDriveAlertSettings(state(), {vehicleId})!
const switchTripStart = () => {
  const value = !rules().tripStart!.enabled
  return changeDriveAlerts(rules(), [{op: 'replace', path: '/tripStart/enabled', value}])
}
const zones = () => getGeoZonesListBySelectedVehicleId(state(), {vehicleId})
const notifications = () => selectAlertsOfTab(state(), {vehicleId, tab: 'drive'})
const march = {year: 2024, month: 3, label: 'March 2024'}
const trips = () =>
  (state().tripDays.data?.[vehicleId] ?? []).flatMap(row =>
    isMonthHeader(row) ? [] : (row.trips ?? []),
  )
const account = () => state().user.data!
const vehicle = () => getVehicleByVehicleId(state(), {vehicleId})!
const installing = () =>
  getSortedVehiclesList(state()).find(({deviceIsProvisioning}) => deviceIsProvisioning)!
const rename = (path: string, value: string) =>
  patchVehicle({vehicleId, instructions: [{op: 'add', path, value}]})
const order = () => [getSortedVehicleIdsList(state()), Object.keys(state().vehicleRoles.data!)]

interface Subject {
  fetch: () => Action<{request: {url: string; params?: object}}>
  shown: () => unknown
}
const subjects = {
  rule: {
    fetch: () => fetchDriveAlertsSettings({vehicleId, userId}),
    shown: () => rules()?.tripStart,
  },
  zone: {
    fetch: () => fetchGeoZones({vehicleId}),
    shown: () => zones()[0]!.isActive,
  },
  notification: {
    fetch: () => fetchAlerts({vehicleId}),
    // The new page also holds older messages, in place of the removed ones.
    shown: () =>
      notifications()
        .slice(0, 10)
        .map(({_id}) => _id),
  },
  trip: {
    fetch: () => fetchDays({...march, vehicleId}),
    shown: () => trips().map(({_id}) => _id),
  },
  order: {fetch: fetchAccount, shown: order},
  tags: {
    fetch: fetchAccount,
    shown: () => Object.values(account().tripLegTags).map(({name}) => name),
  },
  units: {
    fetch: fetchAccount,
    shown: () => [account().preferredUnits, account().preferredFuelEconomyUnits],
  },
  vehicle: {
    fetch: () => fetchVehicle({vehicleId}),
    shown: () => [vehicle().nickName, vehicle().licensePlate.number],
  },
  installation: {
    fetch: () => fetchVehicle({vehicleId: installing().id}),
    shown: () => installing().deviceProvisioning!.step,
  },
} satisfies Record<string, Subject>

/** Lets the next answer hold what the service knows now, and delays it until that is out of date. */
async function answerLate({payload}: ReturnType<Subject['fetch']>) {
  const {url, params} = payload!.request
  const {address} = application.simulator
  const headers = {authorization: state().authorization.data!}
  const {data: body} = await axios.get(address + url, {params, headers})
  await axios.post(`${address}/sim/rule`, {method: 'GET', path: url, body, delay: 400, times: 1})
}

test.each<{
  name: string
  subject: keyof typeof subjects
  change: () => Action
}>([
  {name: 'a switched rule', subject: 'rule', change: switchTripStart},
  {
    name: 'a switched geo-zone',
    subject: 'zone',
    change: () => switchGeoZone(zones()[0]!, !zones()[0]!.isActive),
  },
  {
    name: 'a cleared notification',
    subject: 'notification',
    change: () => deleteAlert({vehicleId, messageId: notifications()[0]!._id}),
  },
  {
    name: 'a deleted trip',
    subject: 'trip',
    change: () => deleteTrip({vehicleId, tripId: trips()[1]!._id}),
  },
  {
    name: 'an order of vehicles',
    subject: 'order',
    change: () => updateVehiclesOrder(getSortedVehicleIdsList(state()).toReversed()),
  },
  {
    name: 'a new vehicle',
    subject: 'order',
    change: () =>
      createVehicle({vin: '1FTFW1ET5DFC10312', model: {make: 'Ford', name: 'F-150', year: 2013}}),
  },
  {
    name: 'a new tag',
    subject: 'tags',
    change: () => createTag({name: 'Late', color: '#ff0000'}),
  },
  {
    name: 'a renamed vehicle',
    subject: 'vehicle',
    change: () => rename('/nickName', 'A'),
  },
  {
    name: 'a step of an installation',
    subject: 'installation',
    change() {
      const {id, deviceProvisioning} = installing()
      const step = {vehicleId: id, deviceProvisioningId: deviceProvisioning!._id}
      return putStep({...step, step: 'DRIVE'})
    },
  },
])('$name outlives an answer that was under way', async ({subject, change}) => {
  const {fetch, shown} = subjects[subject]
  await send(fetch())
  const before = shown()
  const late = fetch()
  await answerLate(late)
  const answered = send(late)
  expect(await send(change())).toBe('success')
  const changed = shown()
  expect(changed).not.toEqual(before)

  await answered
  expect(shown()).toEqual(changed)
  await send(fetch())
  expect(shown()).toEqual(changed)
})

test.each<{
  name: string
  subject: keyof typeof subjects
  changes: () => Action[]
  shows: unknown
}>([
  {
    name: 'a geo-zone off and on',
    subject: 'zone',
    changes: () => [false, true].map(isActive => switchGeoZone(zones()[0]!, isActive)),
    shows: true,
  },
  {
    name: 'two new tags',
    subject: 'tags',
    changes: () => ['One', 'Two'].map(name => createTag({name, color: '#00ff00'})),
    shows: expect.arrayContaining(['One', 'Two']),
  },
  {
    name: 'both units',
    subject: 'units',
    changes: () => [
      changePreferredUnits({preferredUnits: 'metric'}),
      changePreferredUnits({preferredFuelEconomyUnits: 'kml'}),
    ],
    shows: ['metric', 'kml'],
  },
  {
    name: 'two details of a vehicle',
    subject: 'vehicle',
    changes: () => [rename('/nickName', 'B'), rename('/licensePlate/number', 'QV 1')],
    shows: ['B', 'QV 1'],
  },
])('$name, one right after the other', async ({subject, changes, shows}) => {
  const {fetch, shown} = subjects[subject]
  await send(fetch())
  await Promise.all(changes().map(change => send(change)))
  expect(shown()).toEqual(shows)
  await send(fetch())
  expect(shown()).toEqual(shows)
})

test('a cleared notification stays away when an older pin of it fails', async () => {
  await send(fetchAlerts({vehicleId}))
  const [first, second] = notifications()
  const pin = archiveAlerts({vehicleId, messageIds: [first!._id, second!._id]})
  await application.failNext('POST', '/messages/mark-archived')
  const outcomes = Promise.all([send(pin), send(deleteAlert({vehicleId, messageId: first!._id}))])
  expect(await outcomes).toEqual(['error', 'success'])
  expect(notifications()[0]).toEqual(second)
})
