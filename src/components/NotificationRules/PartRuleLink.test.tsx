/*
 * Renders PartRuleLink with a store and plays the service by hand: the pending request is taken
 * from the store and answered with a chosen outcome. Refusals with 503 and 403 must each be
 * followed by one new request, while a successful answer ends the fetching and makes the row
 * appear.
 */
import {act, render, screen} from '@testing-library/react'
import {Provider} from 'react-redux'

import {IsScreenFocusedContext} from '@/navigation/context/useIsScreenFocused'
import {ping} from '@/state/apiHealth/actions'
import {setToken} from '@/state/authorization/actions'
import {type Action, createStatusAction} from '@/state/requests/actions'
import {createClearSuccessAction} from '@/state/requests/createSlice'

import {answered} from '../../../test/answered'
import {createListeningStore} from '../../../test/createListeningStore'
import {PartRuleLink} from './PartRuleLink'

test('the settings are fetched again until the service has sent them', () => {
  const store = createListeningStore()
  store.dispatch(setToken('token'))
  render(
    <Provider store={store}>
      <IsScreenFocusedContext value={{isScreenFocused: true}}>
        <PartRuleLink vehicleId="a" rule="battery" />
      </IsScreenFocusedContext>
    </Provider>,
  )
  const requests = () => store.getState().driveAlerts.loading
  // Needs a pending request, as it takes the first one in the list.
  const answer = (toOutcome: (action: Action) => Action) => {
    act(() => {
      store.dispatch(toOutcome(requests()[0]!))
    })
    // The outcome alone must leave nothing pending. After a refusal, the next request is expected
    // only once the successful ping below has gone through the store.
    expect(requests()).toEqual([])
    act(() => {
      const action = ping()
      store.dispatch(createStatusAction('SUCCESS', {action, payload: {}}))
      store.dispatch(createClearSuccessAction(action.type)(action))
    })
  }

  const refuse = (status: number) => (action: Action) =>
    createStatusAction('ERROR', {action, payload: {response: {status}}})

  answer(refuse(503))
  expect(requests()).toHaveLength(1)
  answer(refuse(403))
  expect(requests()).toHaveLength(1)
  // The answer has to contain a battery rule, or the link would draw nothing and the heading would
  // not be found.
  answer(action => answered(action, {_id: 'd', vehicleId: 'a', battery: {enabled: true}}))
  expect(requests()).toEqual([])
  expect(screen.getByText('Notification Settings')).not.toBeNull()
})
