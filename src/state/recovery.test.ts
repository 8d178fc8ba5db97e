/*
 * Runs a signed-in application against a simulated service, and checks that vehicles, account and
 * device health come right after answers that fail, are incomplete or arrive late. A test first
 * sets the answers for certain paths, then sends requests, and waits for the state to settle
 * before it looks. All tests share one application, so what one leaves behind is where the next
 * begins; the ids are therefore read anew before each.
 */
import {keyBy} from 'es-toolkit'

import {startSignedIn} from '../../test/startSignedIn'
import {ping} from './apiHealth/actions'
import {userAuthorization} from './authorization/actions'
import {bulkFetchDeviceHealth} from './deviceHealth/actions'
import {getSocket} from './realtime/socket'
import {selectVehicleRoles} from './vehicleRoles/selectors'
import {bulkFetchVehicles, fetchVehicle} from './vehicles/actions'
import {getSortedVehicleIdsList, getVehicleByVehicleId, selectVehicles} from './vehicles/selectors'

let application: Awaited<ReturnType<typeof startSignedIn>>
let vehicleIds: readonly string[]

const owned = () => getSortedVehicleIdsList(application.state())
/**
 * The ids of the stored records, in no promised order: comparisons with the owned ids sort both
 * sides or only count.
 */
const known = () => Object.keys(selectVehicles(application.state())!)
const roles = () => Object.values(selectVehicleRoles(application.state())!)
const vehicle = (vehicleId: string) => getVehicleByVehicleId(application.state(), {vehicleId})
/**
 * Meant for one request, so that a later one to the same path gets the usual answer. The rule is
 * spread last and may override the defaults.
 */
const answer = (path: string, rule: object) =>
  application.control('rule', {method: 'GET', path, times: 1, ...rule})
/** Resolves when all requests that the store sends by itself are answered. */
const settled = () =>
  application.until(({user, vehicles}) => !user.isOutdated && vehicles.loading.length === 0)

beforeAll(async () => {
  application = await startSignedIn()
})
afterAll(async () => {
  application.signOut()
  await application.simulator.close()
})
beforeEach(async () => {
  await settled()
  vehicleIds = owned()
})

describe('a vehicle stays while the account names it', () => {
  // It has no _id, so nothing in it tells which vehicle it belongs to.
  const record = {nickName: 'Whose?'}
  test.each([
    {name: 'a refusal', rule: {status: 403}, fetch: fetchVehicle},
    {name: 'a refusal within a batch', rule: {status: 404}, fetch: bulkFetchVehicles},
    {name: 'a record of nobody', rule: {body: record}, fetch: fetchVehicle},
    {name: 'a record of nobody within a batch', rule: {body: record}, fetch: bulkFetchVehicles},
    {name: 'no record', rule: {body: null}, fetch: fetchVehicle},
  ])('after $name', async ({rule, fetch}) => {
    const [first, second] = vehicleIds.map(vehicleId => ({vehicleId}))
    await answer(`/vehicles/${first!.vehicleId}`, rule)
    // The two actions take different arguments: one vehicle, or a list in which the second vehicle
    // is answered as usual.
    await application.send(
      fetch === fetchVehicle ? fetchVehicle(first!) : bulkFetchVehicles([first!, second!]),
    )
    await settled()
    // The owned ids must also keep their order. The expected ids are copied before sorting,
    // because sort would change the shared array.
    expect([owned(), known().sort()]).toEqual([vehicleIds, [...vehicleIds].sort()])
  })

  test('after a list with a record of nobody', async () => {
    // The first vehicle is left out and the record without an _id takes its place, so with three
    // vehicles the list has three entries but only two ids.
    const listed = vehicleIds.slice(1).map(_id => ({_id}))
    await answer('*/user-authorization', {body: {vehicles: [record, ...listed]}})
    application.dispatch(userAuthorization(application.state().authorization.data!))
    await application.until(({authorization}) => !authorization.isAuthorizing)
    expect([owned(), known().length]).toEqual([vehicleIds, vehicleIds.length])
  })
})

test('a refused vehicle goes when the account, fetched anew, no longer names it', async () => {
  const [gone, ...remaining] = vehicleIds
  // This relies on the roles being in the order of the vehicle ids: the role left out has to be
  // that of the vehicle that goes.
  await answer('/useraccounts', {body: {vehicles: roles().slice(1)}})
  await answer(`/vehicles/${gone}`, {status: 403, body: {reason: 'VEHICLE_NOT_FOUND'}})
  await application.send(bulkFetchVehicles([{vehicleId: gone!}]))
  // The refusal alone removes nothing. The vehicle goes only after settled has waited for the
  // account.
  expect(owned()).toEqual(vehicleIds)
  await settled()
  expect(owned()).toEqual(remaining)
  expect(vehicle(gone!)).toBeUndefined()
})

test('one vehicle or device that fails holds back no other', async () => {
  const [failing, other] = vehicleIds
  await answer(`/vehicles/${failing}`, {status: 500})
  const requested = [failing!, other!].map(vehicleId => ({vehicleId}))
  // The batch as a whole reports an error, although the other vehicle's record is kept.
  expect(await application.send(bulkFetchVehicles(requested))).toBe('error')
  expect(vehicle(other!)!._document.unviewedMessageCounts).toBeDefined()

  // Vehicles without an imei are skipped, and at most three devices are taken.
  const imeis = vehicleIds.flatMap(vehicleId => vehicle(vehicleId)!.imei ?? []).slice(0, 3)
  const health = () => application.state().deviceHealth.data
  await answer(`/device-health/${imeis[0]}`, {status: 500})
  expect(await application.send(bulkFetchDeviceHealth(imeis))).toBe('error')
  // The device that failed has no entry yet, while the other ones are stored.
  expect(Object.keys(health()!).sort()).toEqual(imeis.slice(1).sort())
  // Now every device gets a record, so that the next failure has something it could wrongly
  // remove.
  await application.send(bulkFetchDeviceHealth(imeis))
  const before = keyBy(Object.values(health()!), ({imei}) => imei)
  await answer(`/device-health/${imeis[0]}`, {status: 500})
  await application.send(bulkFetchDeviceHealth(imeis))
  // The failed device keeps its earlier record instead of losing it.
  expect(health()).toEqual(before)
})

test('a newly shared vehicle appears, whatever fails on the way', async () => {
  const added = '5f0c0ffee0ddba11deadbeef'
  const account = {vehicles: [...roles(), {vehicleId: added, role: 'viewer'}]}
  await answer('/useraccounts', {status: 500})
  await application.control('session', {user: 'morgan@quorvel.example', changeChecksum: true})
  application.dispatch(userAuthorization(application.state().authorization.data!))
  // The account request has failed: the user is still outdated, but nothing is loading any more.
  // From here a ping has to start the recovery.
  await application.until(({user}) => user.isOutdated && user.loading.length === 0)

  await answer('/useraccounts', {body: account})
  await answer(`/vehicles/${added}`, {body: {_id: added}})
  // Two answers for the same path: the test expects the 503 after the first ping, and the record
  // after the second.
  await answer(`/vehicles/${added}`, {status: 503})
  await application.send(ping())
  await application.until(({vehicles}) => vehicles.errors.length > 0)
  expect(vehicle(added)).toBeUndefined()
  await application.send(ping())
  await application.until(() => vehicle(added))
  expect(owned()).toContain(added)
})

test('vehicles come and go with the session, though the account is answered last', async () => {
  const added = '5f0c0ffee0ddba11deadbee5'
  const gone = vehicleIds.at(-1)!
  const remaining = vehicleIds.slice(0, -1)
  const account = {vehicles: [...roles().slice(0, -1), {vehicleId: added, role: 'viewer'}]}
  // The delay of 400 ms lets the list of vehicles and a single vehicle be answered while the
  // account is still on its way.
  await answer('/useraccounts', {body: account, delay: 400})
  await answer('*/user-authorization', {
    body: {vehicles: [...remaining, added].map(_id => ({_id}))},
  })
  await application.control('session', {user: 'morgan@quorvel.example', changeChecksum: true})
  application.dispatch(userAuthorization(application.state().authorization.data!))
  await application.until(({authorization}) => !authorization.isAuthorizing)

  await application.send(fetchVehicle({vehicleId: remaining[0]!}))
  // Proves that the account is still unanswered, so the next line looks at the state in between.
  expect(application.state().user.isOutdated).toBe(true)
  // The vehicle that left must not return with the old account, and the new one is already listed,
  // at the end.
  expect(owned()).toEqual([...remaining, added])
  await settled()
  // The late account names the same vehicles, so nothing may change when it arrives.
  expect(owned()).toEqual([...remaining, added])
  expect(vehicle(gone)).toBeUndefined()
})

test('a vehicle that has parked while the connection was lost is seen to stand', async () => {
  const driving = vehicleIds.find(vehicleId => vehicle(vehicleId)!.isRunning)!
  getSocket().io.reconnectionDelay(20)
  const isConnected = (expected: boolean) =>
    application.until(({realtimeUpdates}) => realtimeUpdates.socket.connected === expected)
  await isConnected(true)

  // New connections are refused too, so the socket stays away while the vehicle stops, and the
  // live message about it is lost.
  await application.control('socket', {drop: true, refuse: true})
  await isConnected(false)
  await application.control('drive', {vehicleId: driving, action: 'stop'})
  // The first attempt to catch up after the return is made to fail as well.
  await answer('*/user-authorization', {status: 503})
  await application.control('socket', {refuse: false})
  // Waits for the start before the end; otherwise the next line could be true before the request
  // has begun.
  await application.until(({authorization}) => authorization.isAuthorizing)
  await application.until(({authorization}) => !authorization.isAuthorizing)
  // The state is still the old one, which shows that neither a live message nor the failed request
  // has told of the stop.
  expect(vehicle(driving)!.isRunning).toBe(true)

  // The successful ping leads to another attempt, and this one brings the vehicle's present state.
  await application.send(ping())
  await application.until(() => !vehicle(driving)!.isRunning)
})
