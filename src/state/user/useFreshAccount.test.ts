import type {ApplicationState} from '@/platform/appState/appState.types'

import {answered} from '../../../test/answered'
import {createListeningStore} from '../../../test/createListeningStore'
import {ping} from '../apiHealth/actions'
import {type Action, createStatusAction} from '../requests/actions'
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

  const fail = (action: Action) =>
    store.dispatch(createStatusAction('ERROR', {action, payload: {}}))
  const count = () => fetches.mock.calls.filter(([{type}]) => type === FETCH_ACCOUNT).length
  fail(elsewhere)
  expect(count()).toBe(1)
  fail(store.getState().user.loading[0]!)
  expect(count()).toBe(1)
  // Until then it is unknown what the user may change.
  store.dispatch(createStatusAction('SUCCESS', {action: ping(), payload: {}}))
  expect(count()).toBe(2)
  store.dispatch(answered(store.getState().user.loading[0]!, {}))

  enter('background', 'active')
  expect(count()).toBe(2)
  enter('inactive', 'background', 'active')
  expect(count()).toBe(3)
})
