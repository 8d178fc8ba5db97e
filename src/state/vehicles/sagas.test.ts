/*
 * Runs the vehicle and selection sagas on a store with the root reducer, and checks what remains
 * after vehicles leave, how vehicles are ordered and which requests are made. For each test, setUp
 * loads the vehicles a, b and c and selects a; the test then dispatches actions and reads the
 * state or the recorded requests.
 */
import {all, call} from 'redux-saga/effects'

import {answered} from '../../../test/answered'
import {deleteAlerts, markViewed} from '../alerts/actions'
import {loggedOut} from '../authentication/actions'
import {userAuthorization} from '../authorization/actions'
import {createStoreWithTasks} from '../createStoreWithTasks'
import {lastSelectedMultiVehicleSwitcherFlatlistVehicleIdSagas} from '../lastSelectedMultiVehicleSwitcherFlatlistVehicleId/sagas'
import {type Action, createStatusAction, isRequestAction} from '../requests/actions'
import {createClearSuccessAction} from '../requests/createSlice'
import {rootReducer} from '../rootReducer'
import {setSelectedVehicleId} from '../selectedVehicleId/actions'
import {selectedVehicleIdSagas} from '../selectedVehicleId/sagas'
import {defineStore, getStore} from '../store'
import {fetchAccount} from '../user/actions'
import {
  applyRealtimeChanges,
  fetchVehicle,
  requestRemoveVehicles,
  updateVehicleFromRealtimePatch,
} from './actions'
import {vehiclesSagas} from './sagas'
import {getSortedVehicleIdsList} from './selectors'

const documents = ['a', 'b', 'c'].map(_id => ({_id, nickName: `car ${_id}`}))

/**
 * The order of the ids matters, because the order test expects the vehicles to follow these roles.
 */
const accountWith = (...vehicleIds: string[]) =>
  answered(fetchAccount(), {vehicles: vehicleIds.map(vehicleId => ({vehicleId, role: 'admin'}))})

function setUp() {
  const applied: Action[] = []
  const {store, start} = createStoreWithTasks(
    function* () {
      yield all(
        [
          vehiclesSagas,
          selectedVehicleIdSagas,
          lastSelectedMultiVehicleSwitcherFlatlistVehicleIdSagas,
        ].map(group => call(group)),
      )
    },
    (state, action) => {
      // Recording in the reducer also catches actions that the sagas dispatch themselves, which is
      // how requests made by them can be checked.
      applied.push(action)
      return rootReducer(state, action)
    },
  )
  defineStore(() => ({store, start}))
  getStore()
  store.dispatch(answered(userAuthorization('token'), {vehicles: documents}))
  store.dispatch(setSelectedVehicleId('a'))
  const selection = () => {
    const state = store.getState()
    return {
      sorted: state.vehicles.sortedVehicleIds,
      selected: state.selectedVehicleId.data,
      last: state.lastSelectedMultiVehicleSwitcherFlatlistVehicleId.data,
      gone: state.authorization.removedVehicleDisplayName,
    }
  }
  const requests = () => applied.filter(isRequestAction).map(({payload}) => payload!.request.url)
  return {requests, selection, store}
}

test.each([
  {vehicleIds: ['a', 'b'], left: {sorted: ['c'], selected: null, last: null, gone: 'car a'}},
  {vehicleIds: ['a', 'b', 'c'], left: {sorted: [], selected: null, last: null, gone: null}},
  {vehicleIds: ['b'], left: {sorted: ['a', 'c'], selected: 'a', last: 'a', gone: null}},
])('removal of $vehicleIds', ({vehicleIds, left}) => {
  // The name of a vehicle that has gone is expected in the first case alone, where the selected a
  // leaves and another vehicle remains.
  const {selection, store} = setUp()
  store.dispatch(requestRemoveVehicles({vehicleIds}))
  expect(selection()).toEqual(left)
})

test('a sign-out ends the selection, for those who follow it too', () => {
  const {selection, store} = setUp()
  store.dispatch(loggedOut('token'))
  expect(selection()).toMatchObject({selected: null, last: null})
})

test('after a vehicle fetch the order is that of the roles, once they are known', () => {
  const {store} = setUp()
  const fetched = createClearSuccessAction(fetchVehicle({vehicleId: 'a'}).type)({type: ''})
  const before = getSortedVehicleIdsList(store.getState())
  store.dispatch(fetched)
  // No roles are known yet, so the list has to stay the very same object.
  expect(getSortedVehicleIdsList(store.getState())).toBe(before)

  store.dispatch(accountWith('c', 'a', 'b'))
  store.dispatch(fetched)
  expect(getSortedVehicleIdsList(store.getState())).toEqual(['c', 'a', 'b'])
})

test('a vehicle that has left the account does not come back with an answer that was under way', () => {
  const {store} = setUp()
  store.dispatch(accountWith('a', 'b'))
  const late = fetchVehicle({vehicleId: 'b'})
  // The request starts before the removal and is answered after it, so b must stay out even though
  // the answer holds its document.
  store.dispatch(late)
  store.dispatch(requestRemoveVehicles({vehicleIds: ['b', 'c']}))
  store.dispatch(answered(late, documents[1]))
  store.dispatch(createClearSuccessAction(late.type)({type: ''}))
  expect(store.getState().vehicles.data?.vehicles.map(({id}) => id)).toEqual(['a'])
})

test('a vehicle is fetched again after a change whose result only the service knows', () => {
  const {requests, store} = setUp()
  const patch = (vehicleId: string) =>
    updateVehicleFromRealtimePatch({vehicleId, patchOps: [{op: 'remove', path: '/vin'}]})
  store.dispatch(patch('a'))
  // Vehicle b is named twice but fetched once, and the id gone, which belongs to no stored
  // vehicle, causes no request.
  store.dispatch(applyRealtimeChanges([patch('b'), patch('c'), patch('b'), patch('gone')]))
  // The deleted alerts name vehicle b, so its count is fetched. The viewed ones name no vehicle,
  // and the count of a, which setUp selected, is fetched instead.
  for (const change of [
    deleteAlerts({vehicleId: 'b', messageIds: ['m']}),
    markViewed({messageIds: ['m']}),
  ])
    store.dispatch(createStatusAction('SUCCESS', {action: change, payload: {}}))
  expect(requests()).toEqual([
    '/vehicles/a',
    '/vehicles/b',
    '/vehicles/c',
    '/vehicles/b/messages/unviewed-count',
    '/vehicles/a/messages/unviewed-count',
  ])
})
