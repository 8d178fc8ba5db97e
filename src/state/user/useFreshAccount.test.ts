import type {ApplicationState} from '@/platform/appState/appState.types'

import {createListeningStore} from '../../../test/createListeningStore'
import {ping} from '../apiHealth/actions'
import {type Action, type ActionStatus, createStatusAction} from '../requests/actions'
import {FETCH_ACCOUNT, fetchAccount} from './actions'
import {keepAccountFresh} from './useFreshAccount'

let mockState: ApplicationState = 'active'
let mockReport = (_state: ApplicationState) => {}
jest.mock('@/platform/appState/appState', () => ({
  appState: {
    current: () => mockState,
    onChange(listener: typeof mockReport) {
      mockReport = listener
      return () => {}
    },
  },
}))

const enter = (...states: ApplicationState[]) => {
  for (const state of states) {
    mockState = state
    mockReport(state)
  }
}

test('the account is fetched once for everybody, and again after a failure and a return through "inactive"', () => {
  const store = createListeningStore()
  const fetches = jest.spyOn(store, 'dispatch')
  const elsewhere = fetchAccount()
  store.dispatch(elsewhere)
  fetches.mockClear()

  keepAccountFresh(store)
  keepAccountFresh(store)
  expect(fetches).not.toHaveBeenCalled()

  const answer = (action: Action = elsewhere, status: ActionStatus = 'ERROR') =>
    store.dispatch(createStatusAction(status, {action, payload: {data: {}}}))
  const count = () => fetches.mock.calls.filter(([{type}]) => type === FETCH_ACCOUNT).length
  answer()
  expect(count()).toBe(1)
  answer(store.getState().user.loading[0])
  expect(count()).toBe(1)
  // Until then it is unknown what the user may change.
  store.dispatch(createStatusAction('SUCCESS', {action: ping(), payload: {}}))
  expect(count()).toBe(2)
  answer(store.getState().user.loading[0], 'SUCCESS')

  enter('background', 'active')
  expect(count()).toBe(2)
  enter('inactive', 'background', 'active')
  expect(count()).toBe(3)
})
