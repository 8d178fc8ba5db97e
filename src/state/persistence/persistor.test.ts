/*
 * Runs the persistor against `localStorage` under fake timers. A test seeds entries with `store`,
 * `start` restores them into a new store, and the outcome is read from the state or, through
 * `stored`, from what was written back. Each start gets its own persistor from `createPersistor`,
 * because `getPersistor` would hand the first one, with its first store, to later tests. Where no
 * time is advanced between a dispatch and its assertion, the write has to happen inside the
 * dispatch.
 */
import {Logger} from '@/platform/logger/Logger'
import {storage} from '@/platform/storage/storage'

import {answered} from '../../../test/answered'
import {loggedOut} from '../authentication/actions'
import {setRemovedVehicleDisplayName, setToken, userAuthorization} from '../authorization/actions'
import {setShakeToInvoke} from '../bugReporting/actions'
import {createStoreWithTasks} from '../createStoreWithTasks'
import {setPreference} from '../theme/actions'
import {UserAccount} from '../user/account'
import {changePreferredUnits, fetchAccount} from '../user/actions'
import {addVehicle} from '../vehicles/actions'
import {shapeVehicle} from '../vehicles/shapeVehicle'
import {setHasSeenFeature} from '../whatsNew/actions'
import {reportFailure} from './failedStarts'
import {createPersistor} from './persistor'

const store = (key: string, value: unknown) => localStorage.setItem(key, JSON.stringify(value))
const stored = (key: string) => JSON.parse(localStorage.getItem(key)!)

async function start(before?: (store: ReturnType<typeof createStoreWithTasks>['store']) => void) {
  const {store} = createStoreWithTasks(function* () {})
  const onRestored = jest.fn()
  const persistor = createPersistor(store, onRestored)
  before?.(store)
  persistor.persist()
  // The second call must do nothing; a second restore would call `onRestored` twice.
  persistor.persist()
  // No time has to pass: the reads settle as promises, ahead of the three seconds that
  // `restoreAll` allows them.
  await jest.advanceTimersByTimeAsync(0)
  expect(onRestored).toHaveBeenCalledTimes(1)
  return store
}

beforeEach(() => {
  localStorage.clear()
  jest.useFakeTimers()
  jest.spyOn(Logger, 'error').mockImplementation(() => {})
})
afterEach(() => jest.restoreAllMocks())

test('stored values replace those set during the start, and are migrated to the present layout', async () => {
  store('authorization', {version: -1, fields: {data: 'kept'}})
  store('theme', {fields: {preference: 'quorvel-dark'}})
  store('bugReporting', {version: 0, fields: {shakeToInvoke: true}})
  // This and the next entry both throw in `parse`, the first as cut-off JSON, the second when null
  // is destructured. These are the two logged errors.
  localStorage.setItem('map', '{"version": -1, "fie')
  localStorage.setItem('user', 'null')

  const {getState} = await start(({dispatch}) => {
    dispatch(setToken('set before'))
    dispatch(setRemovedVehicleDisplayName('Red Truck'))
  })
  const initial = createStoreWithTasks(function* () {}).store.getState()
  expect(getState()).toEqual({
    ...initial,
    authorization: {...initial.authorization, data: 'kept', removedVehicleDisplayName: 'Red Truck'},
    theme: {preference: {name: 'quorvel', colorScheme: 'dark'}},
    bugReporting: {shakeToInvoke: true},
  })
  // Migration changed the fields, which marks the entry as outdated, so the first write after the
  // restore replaces it. A failed entry is not marked and counts as already written, hence 'null'
  // stays.
  expect(stored('theme').version).toBe(0)
  expect(Logger.error).toHaveBeenCalledTimes(2)
  // It may be readable next time.
  expect(localStorage.getItem('user')).toBe('null')
})

test.each([
  ['runtimeConfig', {data: null, tier: []}],
  ['runtimeConfig', {data: {API_URL: 7}}],
  ['theme', {preference: 'dark'}],
  ['theme', {preference: {}}],
  ['tripLegStats', {filters: {tags: 'a'}}],
  ['whatsNew', {seenFeatures: {}}],
  ['theme', {preference: {name: 'gone', colorScheme: 'blue'}}],
  ['map', {preferredTripMapType: 'moon'}],
  ['apiNotices', {dismissedNotices: {a: 7}}],
  ['selectedVehicleId', {data: {}}],
  ['vehicles', {data: 0, sortedVehicleIds: {}}],
  ['vehicles', {data: {}}],
  ['vehicleRoles', {data: 7}],
  ['deviceHealth', {data: 7}],
  ['user', {data: 7}],
])('of %s, %j is left out', async (key, fields) => {
  const initial = createStoreWithTasks(function* () {}).store.getState()
  store(key, {version: 0, fields})
  expect((await start()).getState()).toEqual(initial)
})

// The second layout spreads the array into an object with the keys 0, 1 and 2; both must end as
// the same list with positions.
test.each<[string, (vehicles: unknown[]) => object]>([
  ['in a list', vehicles => ({positions: {a: 1, b: 2}, vehicles})],
  ['by their ids', vehicles => ({...vehicles})],
])('vehicles stored %s by another release get the members of this one', async (_, layOut) => {
  const document = {_id: 'a', nickName: 'Blue Comet'}
  const counts = {drive: 2}
  const vehicle = {id: 'a', displayName: 'Comet', unviewedAlertsCountByType: counts}
  // Only the middle one survives: 7 is no object, and 'b' has no `_document` to be shaped from. So
  // 'a' moves from position 1 to 0.
  const vehicles = [7, {...vehicle, _document: document}, {...vehicle, id: 'b'}]
  store('vehicles', {fields: {data: layOut(vehicles)}})

  const state = (await start()).getState()
  expect(state.vehicles.data).toEqual({
    positions: {a: 0},
    vehicles: [{...shapeVehicle(document), unviewedAlertsCountByType: counts}],
  })
})

test('an account stored by another release gets the members of this one', async () => {
  const account = {email: 'kim@quorvel.example'}
  store('user', {fields: {data: {...account, tripLegTags: {t: null}}}})
  expect((await start()).getState().user.data).toEqual(UserAccount(account))
})

test('after failed starts stored values are dropped: first those that the service has, then all but the session', async () => {
  const keep = () => {
    store('authorization', {fields: {data: 'token'}})
    store('vehicles', {fields: {sortedVehicleIds: ['a']}})
    store('whatsNew', {fields: {seenFeatures: ['weather']}})
  }
  const restored = async () => {
    const {authorization, vehicles, whatsNew} = (await start()).getState()
    return [authorization.data, vehicles.sortedVehicleIds, whatsNew.seenFeatures]
  }
  // Two reports within one start count once, otherwise 'weather' would be lost a start too early.
  // The minute that passes afterwards does not clear the count. `keep` seeds again what the start
  // has overwritten.
  const failsAgain = (failure = new Error('damaged')) => {
    reportFailure(failure)
    reportFailure(failure)
    jest.advanceTimersByTime(60_000)
    keep()
  }
  keep()
  expect(await restored()).toEqual(['token', ['a'], ['weather']])
  // What a page throws when it cannot fetch a part of its code.
  failsAgain(Object.assign(new Error('no network'), {name: 'AsyncRequireError'}))
  expect(await restored()).toEqual(['token', ['a'], ['weather']])
  failsAgain()
  // With one failed start `isTrustedAfter` refuses slices marked `canBeFetchedAgain`, here the
  // vehicles; with two it accepts the session alone.
  expect(await restored()).toEqual(['token', null, ['weather']])
  failsAgain()
  expect(await restored()).toEqual(['token', null, []])
  await jest.advanceTimersByTimeAsync(60_000)
  // Later failures are not caused by the start.
  reportFailure(new Error('damaged'))
  keep()
  expect(await restored()).toEqual(['token', ['a'], ['weather']])
})

test('an entry that cannot be read in time stays as it is for the next start', async () => {
  store('authorization', {fields: {data: 'kept'}})
  const {read} = storage
  let goOn = () => {}
  const reading = jest.spyOn(storage, 'read').mockImplementation(async key => {
    if (key === 'authorization') await new Promise<void>(resolve => (goOn = resolve))
    return read(key)
  })
  const {store: waiting} = createStoreWithTasks(function* () {})
  const onRestored = jest.fn()
  createPersistor(waiting, onRestored).persist()
  // Five seconds exceed the three of `READING_TIME`, so the application starts without the token.
  await jest.advanceTimersByTimeAsync(5_000)
  expect(onRestored).toHaveBeenCalledTimes(1)
  waiting.dispatch(setToken('newer'))
  await jest.advanceTimersByTimeAsync(5_000)
  // The key is still in `awaited`, so `write` passes over it although the new token is a change of
  // session.
  expect(stored('authorization').fields.data).toBe('kept')

  goOn()
  await jest.advanceTimersByTimeAsync(0)
  // The late value arrives after the restore and is not applied. The key is free now, but a write
  // needs a dispatch to set it off.
  waiting.dispatch(setShakeToInvoke(true))
  await jest.advanceTimersByTimeAsync(5_000)
  expect(stored('authorization').fields.data).toBe('newer')
  reading.mockRestore()
})

test('a sign-out soon reaches the phone, also when writing fails at first', async () => {
  const {dispatch} = await start()
  dispatch(setToken('token'))
  dispatch(addVehicle({role: 'admin', vehicle: {_id: 'a'}}))
  await jest.advanceTimersByTimeAsync(60_000)
  expect(stored('vehicles').fields.sortedVehicleIds).toEqual(['a'])

  // Fails just the first write of the sign-out. Its key leaves `written`, so the next write sees a
  // difference and tries again.
  jest.spyOn(Storage.prototype, 'setItem').mockImplementationOnce(() => {
    throw new Error('no room')
  })
  dispatch(loggedOut('token'))
  await jest.advanceTimersByTimeAsync(1_000)
  // Changes no state, but the store still notifies its subscribers, and that is enough for the
  // retry.
  dispatch({type: 'any'})
  await jest.advanceTimersByTimeAsync(1_000)
  expect(stored('authorization').fields.data).toBeNull()
  expect(stored('vehicles').fields.sortedVehicleIds).toBeNull()
})

test('a sign-out leaves nothing on the phone to the next user, and both are stored at once', async () => {
  const {dispatch} = await start()
  dispatch(setToken('token'))
  dispatch(addVehicle({role: 'admin', vehicle: {_id: 'a'}}))
  await jest.advanceTimersByTimeAsync(60_000)
  // Now the next interval begins.
  dispatch(setShakeToInvoke(true))
  // From here no time passes. A token that appears or disappears makes the subscriber call
  // `writeAll` directly, although the intervals of the throttles are running.
  dispatch(loggedOut('token'))
  expect(stored('authorization').fields.data).toBeNull()
  dispatch(setToken('next'))
  expect(stored('authorization').fields.data).toBe('next')
  expect(stored('vehicles').fields.sortedVehicleIds).toBeNull()
})

test('changes that the service has not accepted yet are not stored', async () => {
  const {dispatch, getState} = await start()
  dispatch(answered(fetchAccount(), {preferredUnits: 'imperial'}))
  // Has no answer yet: the state shows 'metric' already, while `confirmedSlice` hands the last
  // accepted value to the writer.
  dispatch(changePreferredUnits({preferredUnits: 'metric'}))
  await jest.advanceTimersByTimeAsync(1_000)
  expect(getState().user.data!.preferredUnits).toBe('metric')
  expect(stored('user').fields).toMatchObject({data: {preferredUnits: 'imperial'}})
  expect(stored('user').fields).not.toHaveProperty('changes')
})

test('changes are written together, and at once when the application is out of sight', async () => {
  const {dispatch} = await start()
  dispatch(setToken('first'))
  // Takes up the immediate first call of the throttles, so the changes below have to wait for the
  // end of the interval.
  dispatch(userAuthorization('first'))
  const write = jest.spyOn(Storage.prototype, 'setItem')
  for (const feature of ['weather', '5-second'] as const) dispatch(setHasSeenFeature(feature))
  // Replacing one token by another leaves `isSignedIn` true, hence no immediate write.
  dispatch(setToken('second'))
  expect(write).not.toHaveBeenCalled()

  jest.advanceTimersByTime(1_000)
  // Three actions, but two changed slices: one write for each, and none for slices whose fields
  // are shallowly equal.
  expect(write).toHaveBeenCalledTimes(2)
  expect(stored('whatsNew').fields).toEqual({seenFeatures: ['weather', '5-second']})
  expect(stored('authorization').fields).toEqual({
    data: 'second',
    isAuthorizing: false,
    removedVehicleDisplayName: null,
  })

  dispatch(setShakeToInvoke(true))
  const visibility = jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden')
  document.dispatchEvent(new Event('visibilitychange'))
  expect(stored('bugReporting').fields).toEqual({shakeToInvoke: true})
  dispatch(setPreference({name: 'quorvel', colorScheme: 'light'}))
  expect(stored('theme').fields.preference.colorScheme).toBe('light')
  visibility.mockRestore()
})
