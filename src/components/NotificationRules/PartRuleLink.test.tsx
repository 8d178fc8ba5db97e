import {act, render, screen} from '@testing-library/react'
import {Provider} from 'react-redux'

import {IsScreenFocusedContext} from '@/navigation/context/useIsScreenFocused'
import {ping} from '@/state/apiHealth/actions'
import {setToken} from '@/state/authorization/actions'
import {type ActionStatus, createStatusAction} from '@/state/requests/actions'
import {createClearSuccessAction} from '@/state/requests/createSlice'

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
  const answer = (status: ActionStatus, payload: object) => {
    act(() => {
      store.dispatch(createStatusAction(status, {action: requests()[0]!, payload}))
    })
    expect(requests()).toEqual([])
    act(() => {
      const action = ping()
      store.dispatch(createStatusAction('SUCCESS', {action, payload: {}}))
      store.dispatch(createClearSuccessAction(action.type)(action))
    })
  }

  answer('ERROR', {response: {status: 503}})
  expect(requests()).toHaveLength(1)
  answer('ERROR', {response: {status: 403}})
  expect(requests()).toHaveLength(1)
  answer('SUCCESS', {data: {}})
  expect(requests()).toHaveLength(1)
  answer('SUCCESS', {data: {_id: 'd', vehicleId: 'a', battery: {enabled: true}}})
  expect(requests()).toEqual([])
  expect(screen.getByText('Notification Settings')).not.toBeNull()
})
