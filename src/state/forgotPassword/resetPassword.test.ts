import {Logger} from '@/platform/logger/Logger'

import {createStoreWithTasks} from '../createStoreWithTasks'
import {httpClient} from '../requests/httpClient'
import {asyncRequestSagas} from '../requests/sagas'
import {resetPassword} from './actions'

jest.mock('../requests/httpClient', () => ({
  ...jest.requireActual('../requests/httpClient'),
  httpClient: jest.fn(async () => ({status: 200, data: {}, headers: {}, config: {}})),
}))

test.each([
  {token: 'head.claims.signature', segment: 'head.claims.signature'},
  {token: '../../vehicles/v1?x=#', segment: '..%2F..%2Fvehicles%2Fv1%3Fx%3D%23'},
  {token: '', segment: null},
  {token: '.', segment: null},
  {token: '..', segment: null},
])('the token "$token" of a link is sent as $segment', async ({token, segment}) => {
  jest.spyOn(Logger, 'error').mockImplementation(() => {})
  jest.mocked(httpClient).mockClear()
  const {store, start} = createStoreWithTasks(asyncRequestSagas)
  start()
  const outcomes: string[] = []
  store.subscribe(() => {
    const {errors, successes} = store.getState().forgotPassword
    if (errors.length > 0) outcomes.push('error')
    if (successes.length > 0) outcomes.push('success')
  })

  store.dispatch(resetPassword({token, password: 'new'}))
  await new Promise(process.nextTick)
  expect(jest.mocked(httpClient).mock.calls.map(([{url}]) => url)).toEqual(
    segment === null ? [] : [`/useraccounts/resetpassword/${segment}`],
  )
  expect(outcomes).toEqual([segment === null ? 'error' : 'success'])
})
