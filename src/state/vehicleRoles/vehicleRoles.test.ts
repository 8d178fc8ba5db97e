import {answered} from '../../../test/answered'
import {loggedOut} from '../authentication/actions'
import {createStoreWithTasks} from '../createStoreWithTasks'
import {rehydrated} from '../persistence/actions'
import {type Action} from '../requests/actions'
import {rootReducer} from '../rootReducer'
import {defineStore, getStore} from '../store'
import type {VehicleRoleEntry} from '../user/account'
import {fetchAccount} from '../user/actions'
import {
  addVehicle,
  BULK_FETCH_VEHICLES,
  REQUEST_REMOVE_VEHICLES,
  removeVehicles,
} from '../vehicles/actions'
import {sortVehicleRoles, updateVehicleRole} from './actions'
import {vehicleRolesSagas} from './sagas'

let applied: Action[]
const dispatch = (...actions: Action[]) => {
  for (const action of actions) getStore().dispatch(action)
}
const roles = () => getStore().getState().vehicleRoles.data
const order = () => Object.keys(roles() ?? {})

const add = (vehicleId: string) => addVehicle({role: 'admin', vehicle: {_id: vehicleId}})
const entry = (vehicleId: string): VehicleRoleEntry => ({vehicleId, role: 'viewer'})
const accountWith = (vehicles: VehicleRoleEntry[]) => answered(fetchAccount(), {vehicles})

beforeEach(() => {
  applied = []
  defineStore(() =>
    createStoreWithTasks(vehicleRolesSagas, (state, action) => {
      applied.push(action)
      return rootReducer(state, action)
    }),
  )
})

test('roles keep the order of the account', () => {
  dispatch(accountWith([entry('b'), {...entry('x'), _deleted: true}, entry('a')]))
  expect(roles()).toEqual({a: entry('a'), b: entry('b')})
  dispatch(updateVehicleRole({vehicleId: 'b', role: 'admin'}), add('c'))
  expect(order()).toEqual(['b', 'a', 'c'])
  expect(roles()!.b!.role).toBe('admin')
  // Also those that the new order leaves out, or nobody knows.
  dispatch(sortVehicleRoles(['c', 'x', 'a']))
  expect(order()).toEqual(['c', 'a', 'b'])
  dispatch(removeVehicles({vehicleIds: ['b']}))
  expect(order()).toEqual(['c', 'a'])
  dispatch(loggedOut(null))
  expect(roles()).toBeNull()
})

describe('the audit', () => {
  const asked = () =>
    applied
      .filter(({type}) => [BULK_FETCH_VEHICLES, REQUEST_REMOVE_VEHICLES].includes(type))
      .map(({payload, meta}) => ({payload, meta}))

  test('fetches gained vehicles beside other fetches, then removes lost ones', () => {
    dispatch(add('a'), add('d'), rehydrated(), accountWith([entry('a'), entry('b'), entry('c')]))
    const item = (id: string) => ({url: `/vehicles/${id}`, query: {reverseGeocodeAddress: false}})
    expect(asked()).toMatchObject([
      {
        payload: {request: {url: '/batch', data: [item('b'), item('c')]}},
        meta: {requestTaskIdentifier: 'vehicleRoles/AUDIT'},
      },
      {payload: {vehicleIds: ['d']}},
    ])
  })

  test('leaves everything as it is while the roles are not known', () => {
    dispatch(add('a'), add('b'), rehydrated())
    dispatch(add('c'), updateVehicleRole(entry('a')), removeVehicles({vehicleIds: ['b']}))
    expect(asked()).toEqual([])
    dispatch(accountWith([entry('a'), entry('c')]))
    expect(asked()).toEqual([])
  })
})
