import {all, call} from 'redux-saga/effects'

import {logout} from '../authentication/actions'
import {authenticationSagas} from '../authentication/sagas'
import {createStoreWithTasks} from '../createStoreWithTasks'
import {rehydrated} from '../persistence/actions'
import {
  ABORT_PENDING_REQUESTS,
  type Action,
  type ActionStatus,
  createStatusAction,
  type RequestMeta,
} from '../requests/actions'
import {rootReducer} from '../rootReducer'
import {reconstructed} from '../router/actions'
import {setSelectedVehicleId} from '../selectedVehicleId/actions'
import {defineStore, getStore} from '../store'
import {FETCH_ACCOUNT} from '../user/actions'
import {addVehicle} from '../vehicles/actions'
import {setToken, USER_AUTHORIZATION} from './actions'
import {authorizationSagas} from './sagas'

const token = (claims: object) => `head.${btoa(JSON.stringify(claims))}.signature`
const stored = token({userId: 'u1', checksum: 'a'})

let applied: Action[]
const dispatch = (action: Action) => getStore().dispatch(action)
const authorization = () => getStore().getState().authorization
const sent = (type: string) => applied.filter(action => action.type === type)

const answer = (status: ActionStatus, payload: object, meta: RequestMeta = {}) =>
  dispatch(createStatusAction(status, {action: {type: 'cars/FETCH', meta}, payload}))

beforeEach(() => {
  applied = []
  defineStore(() =>
    createStoreWithTasks(
      function* () {
        yield all([call(authenticationSagas), call(authorizationSagas)])
      },
      (state, action) => {
        applied.push(action)
        return rootReducer(state, action)
      },
    ),
  )
  dispatch(rehydrated())
  dispatch(setToken(stored))
})

const sameChecksum = token({userId: 'u1', checksum: 'a', renewed: 1})
const otherChecksum = token({userId: 'u1', checksum: 'b'})
const noChecksum = token({userId: 'u1'})

test.each`
  answered         | meta                        | kept             | fetchesAccount
  ${stored}        | ${{}}                       | ${stored}        | ${false}
  ${sameChecksum}  | ${{}}                       | ${sameChecksum}  | ${false}
  ${otherChecksum} | ${{}}                       | ${otherChecksum} | ${true}
  ${noChecksum}    | ${{}}                       | ${noChecksum}    | ${true}
  ${'no.token'}    | ${{}}                       | ${'no.token'}    | ${true}
  ${otherChecksum} | ${{updateAuthToken: false}} | ${stored}        | ${false}
`('a token in an answer', ({answered, meta, kept, fetchesAccount}) => {
  const headers = {authorization: answered}
  answer('SUCCESS', {headers}, meta)
  expect(authorization().data).toBe(kept)
  expect(sent(FETCH_ACCOUNT)).toHaveLength(fetchesAccount ? 1 : 0)

  dispatch(setToken(stored))
  answer('ERROR', {response: {status: 500, headers}}, meta)
  expect(authorization().data).toBe(kept)
})

test('a sign-out hands on the token and aborts what the session had asked for', () => {
  dispatch(logout())
  dispatch(logout())
  expect(sent('authentication/LOGGED_OUT').map(({payload}) => payload)).toEqual([stored, null])
  expect(sent(ABORT_PENDING_REQUESTS)).toHaveLength(1)
  expect(authorization().data).toBeNull()
})

describe('when the service looks at the session again', () => {
  const authorize = () => {
    dispatch(reconstructed())
    return sent(USER_AUTHORIZATION).at(-1)!
  }
  const end = (action: Action, status: ActionStatus, vehicleIds: string[] = []) =>
    dispatch(
      createStatusAction(status, {
        action,
        payload: {data: {vehicles: vehicleIds.map(_id => ({_id}))}},
      }),
    )

  test.each(['SUCCESS', 'ERROR', 'ABORT'] as const)('it is over with %s', status => {
    const replaced = authorize()
    const newest = authorize()
    // The abort is dispatched after the successor was sent, and both requests are equal.
    end(replaced, 'ABORT')
    expect(authorization().isAuthorizing).toBe(true)
    end(newest, status)
    expect(authorization().isAuthorizing).toBe(false)
  })

  test.each([
    {selected: 'v1', left: ['v1', 'v2'], reported: null},
    {selected: 'v1', left: ['v2'], reported: 'Red Truck'},
    {selected: 'v2', left: ['v2'], reported: null},
    {selected: null, left: ['v2'], reported: null},
    {selected: 'v1', left: [], reported: null},
  ])(
    'with $selected selected and $left left, $reported is missed',
    ({selected, left, reported}) => {
      dispatch(addVehicle({role: 'admin', vehicle: {_id: 'v1', nickName: 'Red Truck'}}))
      dispatch(addVehicle({role: 'admin', vehicle: {_id: 'v2'}}))
      dispatch(setSelectedVehicleId(selected))
      const earlier = authorize()
      const request = authorize()
      end(earlier, 'SUCCESS', ['v2'])
      expect(authorization().removedVehicleDisplayName).toBeNull()
      end(request, 'SUCCESS', left)
      expect(authorization().removedVehicleDisplayName).toBe(reported)
    },
  )
})
