/*
 * Runs chains of actions through the vehicles reducer and checks the vehicles, their order and the
 * identity of the objects that come out. Small helpers build dated statistics and answered
 * requests, and run folds the actions over a state, so a test reads as a history of events. The
 * clock stands at minute 12 of the hour in which the readings are dated, and tests about age or
 * dates ahead count from there.
 */
import {pick} from 'es-toolkit'

import {answered} from '../../../test/answered'
import {markAllViewed} from '../alerts/actions'
import {authenticateViaLocalUserLogin, loggedOut} from '../authentication/actions'
import {userAuthorization} from '../authorization/actions'
import {type Action, success} from '../requests/actions'
import {UNLINK_VEHICLE} from '../vehicleSharing/actions'
import {
  addVehicle,
  applyRealtimeChanges,
  bulkFetchVehicles,
  computeVehicleCommunicationStatuses,
  createVehicle,
  deleteRenewal,
  deleteVehicle,
  fetchUnviewedMessagesCount,
  fetchVehicle,
  fetchVehicleAddress,
  updateVehicleFromRealtimePatch as patch,
  removeVehicles,
  setSortedVehicleIds,
  additivelyUpdateVehicleStatsFromRealtimeUpdate as update,
  updateVehicleAvatar,
  updateVehicleImage,
  upsertRenewal,
} from './actions'
import {vehiclesReducer as reduce, type VehiclesState} from './reducer'
import type {Vehicle} from './vehicle'
import type {StatsDocument, VehicleDocument} from './vehicleDocument'
import {findVehicle} from './vehicleTable'

/**
 * Padded because the ISO form needs two digits: 7 gives 14:07, while 14:7 would not be a valid
 * time.
 */
const minute = (minutes: number) => `2024-03-05T14:${String(minutes).padStart(2, '0')}:00.000Z`

const at = (minutes: number, lat: number): StatsDocument => ({
  lastUpdated: minute(minutes),
  location: {lastUpdated: minute(minutes), value: {lat, lon: -87}},
  isRunning: true,
})

const answer = (action: Action, data: unknown, status = 200) => answered(action, data, status)

const fetched = (document: VehicleDocument) =>
  answer(fetchVehicle({vehicleId: document._id}), document)
const listed = (...vehicles: VehicleDocument[]) => answer(userAuthorization('token'), {vehicles})

/**
 * The unknown first action turns an undefined state into the initial one. It must hand an existing
 * state back as the same object, or the toBe checks on states would fail.
 */
const run = (state: VehiclesState | undefined, ...actions: Action[]) =>
  actions.reduce<VehiclesState>(reduce, reduce(state, {type: 'start'}))

/**
 * The assertion is for the type checker only: a vehicle that is not there still comes back as
 * undefined, which the test of removed vehicles relies on.
 */
const vehicle = (state: VehiclesState, vehicleId = 'a') => findVehicle(state.data, vehicleId)!

beforeEach(() => jest.useFakeTimers({now: Date.parse(minute(12))}))

test('older readings never win', () => {
  const before = run(undefined, fetched({_id: 'a', stats: at(10, 41)}))
  // Readings of minutes 8, 9 and 7 lose to the stored one of minute 10, whether they come live, by
  // a fetch or with the list. The last report, of minute 11, has no position: it changes isRunning
  // and the date of the statistics, while the position keeps latitude 41 and its own date.
  const after = run(
    before,
    update({vehicleId: 'a', stats: at(8, 39)}),
    update({vehicleId: 'a', stats: at(9, 40)}),
    patch({vehicleId: 'a', patchOps: [{op: 'replace', path: '/nickName', value: 'Red'}]}),
    fetched({_id: 'a', nickName: 'Blue', stats: at(7, 38)}),
    fetched({_id: 'a', nickName: 'Green'}),
    listed({_id: 'a', nickName: 'Green', stats: at(7, 38)}),
    update({vehicleId: 'a', stats: {lastUpdated: minute(11), isRunning: false}}),
  )
  expect(vehicle(after)).toMatchObject({
    displayName: 'Green',
    coordinate: {latitude: 41, longitude: -87},
    locationLastUpdated: minute(10),
    isRunning: false,
    statsLastUpdated: minute(11),
  })
})

test('a report that was dated ahead holds no later one back, unless clocks differ that much', () => {
  // Minute 59 is 47 minutes ahead of the clock, so the report of minute 13 replaces it although
  // its date is earlier. The fetch between them has no statistics and leaves latitude 41 in place.
  const state = run(undefined, fetched({_id: 'a', stats: at(59, 41)}))
  const unread = run(state, fetched({_id: 'a', nickName: 'Green'}))
  const after = run(unread, update({vehicleId: 'a', stats: at(13, 42)}))
  expect([state, unread, after].map(each => vehicle(each).coordinate?.latitude)).toEqual([
    41, 41, 42,
  ])
  // Minute 13 is just one minute ahead of the clock, which passes as a difference between clocks.
  // That reading counts by its date, and the one of minute 11 loses to it.
  expect(vehicle(run(after, fetched({_id: 'a', stats: at(11, 40)}))).coordinate?.latitude).toBe(42)
})

test('held messages of several vehicles are one change, each in its order', () => {
  const state = run(undefined, listed({_id: 'a', vin: '1'}, {_id: 'b'}, {_id: 'c'}))
  // The messages for a are mixed with one for b and one for a vehicle that is not stored, so a's
  // own order has to survive the grouping.
  const changes = [
    update({vehicleId: 'a', stats: at(1, 41)}),
    update({vehicleId: 'b', stats: at(1, 51)}),
    patch({vehicleId: 'a', patchOps: [{op: 'add', path: '/model/make', value: 'Ford'}]}),
    update({vehicleId: 'a', stats: {lastUpdated: minute(2), speed: {value: 30}}}),
    update({vehicleId: 'unknown', stats: at(1, 1)}),
    patch({vehicleId: 'a', patchOps: [{op: 'remove', path: '/vin'}]}),
  ]
  const after = run(state, applyRealtimeChanges(changes))
  expect(vehicle(after)).toMatchObject({
    coordinate: {latitude: 41},
    speed: 30,
    make: 'Ford',
    vin: undefined,
  })
  // Applying the messages together has to give what applying them one after another gives, while
  // c, which has no message, keeps its very object.
  expect(vehicle(after)).toEqual(vehicle(run(state, ...changes)))
  expect(vehicle(after, 'b').coordinate).toEqual({latitude: 51, longitude: -87})
  expect(vehicle(after, 'c')).toBe(vehicle(state, 'c'))
  expect(after.sortedVehicleIds).toBe(state.sortedVehicleIds)
})

describe('the list of the account', () => {
  const whole: VehicleDocument = {
    _id: 'a',
    unviewedMessageCounts: {drive: 2},
    deviceProvisioning: {_id: 'd1', step: 'DRIVE'},
    impactEvents: [{_id: 'i1', viewed: false}],
    insurance: {company: 'Acme', logoUrl: 'old.svg'},
    reminders: {r1: {} as never, r2: {} as never},
    stats: at(1, 41),
  }
  const inList: VehicleDocument = {
    _id: 'a',
    deviceProvisioning: {_id: 'd1', step: 'DONE'},
    impactEvents: [],
    insurance: {company: 'Other', logoUrl: 'new.svg'},
    reminders: {r2: {} as never},
    stats: at(2, 42),
  }

  test('keeps details that the list lacks, and removes vehicles that are not in it', () => {
    const state = run(undefined, fetched(whole), fetched({_id: 'b'}), listed(inList, {_id: 'c'}))
    expect(state.sortedVehicleIds).toEqual(['a', 'c'])
    expect(vehicle(state, 'b')).toBeUndefined()
    // The list wins for the newer position of minute 2 and for the insurance company. The earlier
    // fetch wins for the provisioning step, the impacts and the logo, and r1 stays although the
    // list lacks it.
    expect(vehicle(state)).toMatchObject({
      coordinate: {latitude: 42},
      unviewedAlertsCountByType: {drive: 2},
      deviceIsProvisioning: true,
      impactEvents: whole.impactEvents,
      insurance: {company: 'Other', logoUrl: 'old.svg'},
      renewals: {r1: {id: 'r1'}, r2: {id: 'r2'}},
    })
    // This member means that the vehicle was fetched individually.
    expect(vehicle(state, 'c')._document).not.toHaveProperty('unviewedMessageCounts')

    // The same document has full say when it comes from a fetch: r1 disappears, and the step DONE
    // ends the provisioning.
    const {renewals, deviceIsProvisioning} = vehicle(run(state, fetched(inList)))
    expect({renewals: Object.keys(renewals), deviceIsProvisioning}).toEqual({
      renewals: ['r2'],
      deviceIsProvisioning: false,
    })
  })

  test('replaces all vehicles at a sign-in', () => {
    const signIn = answer(authenticateViaLocalUserLogin({email: '', password: ''}), {
      vehicles: [inList],
    })
    // Unlike the list above, a sign-in takes over nothing from the vehicles before it: b is gone
    // and the logo is that of the answer.
    const state = run(undefined, fetched(whole), fetched({_id: 'b'}), signIn)
    expect(state.data!.vehicles).toHaveLength(1)
    expect(vehicle(state).insurance.logoUrl).toBe('new.svg')
  })
})

describe('the order of vehicles', () => {
  const state = run(undefined, listed({_id: 'a'}, {_id: 'b'}))
  test.each<{name: string; action: Action; ids: string[]}>([
    {
      name: 'a created vehicle',
      action: answer(createVehicle({}), {_id: 'c'}),
      ids: ['a', 'b', 'c'],
    },
    {
      name: 'one that was told before',
      action: answer(createVehicle({}), {_id: 'b'}),
      ids: ['a', 'b'],
    },
    {
      name: 'a shared vehicle',
      action: addVehicle({role: 'viewer', vehicle: {_id: 'c'}}),
      ids: ['a', 'b', 'c'],
    },
    {name: 'removed vehicles', action: removeVehicles({vehicleIds: ['a', 'x']}), ids: ['b']},
    {name: 'a deleted vehicle', action: answer(deleteVehicle('b'), {}), ids: ['a']},
    {
      name: 'a vehicle given up',
      action: {
        type: success(UNLINK_VEHICLE),
        payload: {},
        meta: {changed: [{vehicleId: 'b'}], action: {type: ''}},
      },
      ids: ['a'],
    },
  ])('after $name', ({action, ids}) => {
    // The order and the table are separate members of the state, and both have to follow. Removing
    // x, which is not there, has no effect, and a created vehicle that is already listed keeps its
    // place.
    const after = run(state, action)
    expect(after.sortedVehicleIds).toEqual(ids)
    expect(after.data!.vehicles.map(({id}) => id)).toEqual(ids)
  })

  test('is the same list while it says the same', () => {
    const action = addVehicle({role: 'admin', vehicle: {_id: 'a', nickName: 'New'}})
    // An equal order and a vehicle that is already there both leave the state as the same object,
    // so the new name is not taken over.
    expect(run(state, setSortedVehicleIds(['a', 'b']), action)).toBe(state)
  })
})

test('a bulk fetch stores what it found', () => {
  const items = ['a', 'b'].map(_id => ({statusCode: 200, data: {_id}}))
  const fetch = bulkFetchVehicles([{vehicleId: 'a'}, {vehicleId: 'b'}])
  const state = run(undefined, answer(fetch, items))
  // Fetching together fills the table without setting an order. The fake clock stands still, so
  // Date.now() equals the time that the reducer stored.
  expect(state).toMatchObject({sortedVehicleIds: null, lastBulkFetch: Date.now()})
  expect(vehicle(state, 'b').id).toBe('b')
  expect(run(undefined, answer(bulkFetchVehicles([]), [])).data).toBeNull()
})

test('a vehicle that goes quiet while it runs reads as stopped after a while', () => {
  const state = run(undefined, fetched({_id: 'a', stats: at(0, 41)}), fetched({_id: 'b'}))
  // A reading that is 12 minutes old leaves the status as it was; at 20 minutes, below, the status
  // becomes STOPPED.
  expect(run(state, computeVehicleCommunicationStatuses())).toBe(state)
  jest.setSystemTime(Date.parse(minute(20)))
  const after = run(state, computeVehicleCommunicationStatuses())
  expect(vehicle(after)).toEqual({...vehicle(state), communicationStatus: 'STOPPED'})
  expect(vehicle(after, 'b')).toBe(vehicle(state, 'b'))
})

const avatar = {templateUrl: 't', foregroundColor: '#000000', backgroundColor: '#ffffff'}

test.each<{name: string; action: Action; shows: Partial<Vehicle>}>([
  {name: 'avatar', action: updateVehicleAvatar({vehicleId: 'a', ...avatar}), shows: {avatar}},
  {
    name: 'photo',
    action: answer(updateVehicleImage({vehicleId: 'a', image: ''}), {url: 'https://x/p/key1?w=1'}),
    shows: {image: 'https://x/p/key1?w=1', imageKey: 'key1'},
  },
  {
    name: 'address',
    action: answer(fetchVehicleAddress({vehicleId: 'a'}), {address: 'Main St'}),
    shows: {address: 'Main St'},
  },
  {
    name: 'address that cannot be found',
    action: answer(fetchVehicleAddress({vehicleId: 'a'}), {message: 'no'}, 404),
    shows: {address: ''},
  },
  {
    name: 'changed renewal',
    action: answer(
      upsertRenewal({
        vehicleId: 'a',
        renewalId: 'r1',
        renewal: {name: 'Plates'},
        reminder: {active: true, lead_value: 2, lead_period: 'week'},
      }),
      {},
    ),
    shows: {
      renewals: {r1: {id: 'r1', name: 'Plates', active: true, leadValue: 2, leadPeriod: 'week'}},
    },
  },
  {
    name: 'deleted renewal',
    action: answer(deleteRenewal({vehicleId: 'a', renewalId: 'r1'}), {}),
    shows: {renewals: {}},
  },
  {
    name: 'unread counts',
    action: markAllViewed({vehicleId: 'a', sources: ['drive', 'geo']}),
    shows: {unviewedAlertsCountByType: {drive: 0, geo: 0, care: 1}},
  },
  {
    name: 'counted messages',
    action: answer(fetchUnviewedMessagesCount({vehicleId: 'a'}), {drive: 5}),
    shows: {unviewedAlertsCountByType: {drive: 5}},
  },
])('the $name outlives the next live report', ({action, shows}) => {
  const state = run(
    undefined,
    fetched({
      _id: 'a',
      unviewedMessageCounts: {drive: 2, care: 1},
      reminders: {r1: {} as never},
      stats: at(1, 41),
    }),
    action,
  )
  const fields = Object.keys(shows) as (keyof Vehicle)[]
  expect(pick(vehicle(state), fields)).toEqual(shows)
  // This report holds nothing but a date, so a field that differs afterwards was lost in the
  // update, not replaced by a reading.
  const later = run(state, update({vehicleId: 'a', stats: {lastUpdated: minute(2)}}))
  expect(pick(vehicle(later), fields)).toEqual(shows)
  // Without a stored vehicle the action has nothing to change and must not create one.
  expect(run(undefined, action).data).toBeNull()
})

test('a photo is shown as the upload answers, until a fetch tells of the picture', () => {
  const upload = updateVehicleImage({vehicleId: 'a', image: ''})
  // The key is the last part of the path in the upload's answer. The document fetched below names
  // key2 in both of its members and replaces picture and key together.
  const uploaded = run(undefined, fetched({_id: 'a'}), answer(upload, {url: 'https://x/p/key1'}))
  expect(vehicle(uploaded).imageKey).toBe('key1')
  const document = {_id: 'a', photos: {preview: 'https://x/p/key2'}, userPhoto: {Key: 'key2'}}
  expect(vehicle(run(uploaded, fetched(document)))).toMatchObject({
    image: 'https://x/p/key2',
    imageKey: 'key2',
  })
})

test('a sign-out leaves nothing', () => {
  // The bulk fetch fills the table and the time of the last fetch, so both have to be gone for the
  // state to equal a new one.
  const state = run(undefined, answer(bulkFetchVehicles([]), [{statusCode: 200, data: {_id: 'a'}}]))
  expect(run(state, loggedOut('token'))).toEqual(run(undefined))
})
