import {act, renderHook} from '@testing-library/react'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'
import {createStore} from 'redux'

import {fetchAlerts, unarchiveAlert} from '@/state/alerts/actions'
import {selectAlertsOfTab} from '@/state/alerts/selectors'
import {rootReducer} from '@/state/rootReducer'

import {answered} from '../../../test/answered'
import {notificationTabs} from './notificationTabs'
import {useOlderNotifications} from './useOlderNotifications'

test('a list goes on from what was loaded, also above an old notification that was unpinned', () => {
  const store = createStore(rootReducer)
  const vehicleId = 'V'
  const notification = {source: 'drive', type: '', viewed: true, content: {title: '', payload: ''}}
  const data = [
    {...notification, _id: 'recent', archived: false, created_at: '2024-03-13T20:00:00.000Z'},
    {...notification, _id: 'old', archived: true, created_at: '2023-03-13T20:00:00.000Z'},
  ]
  store.dispatch(answered(fetchAlerts({vehicleId}), data))
  const action = unarchiveAlert({vehicleId, messageId: 'old'})
  store.dispatch(action)
  store.dispatch(answered(action, []))
  const notifications = selectAlertsOfTab(store.getState(), {vehicleId, tab: 'drive'})
  expect(notifications.map(({_id}) => _id)).toEqual(['recent', 'old'])

  const wrapper = ({children}: {children: ReactNode}) => (
    <Provider store={store}>{children}</Provider>
  )
  const {result} = renderHook(
    () => useOlderNotifications(vehicleId, notificationTabs[0]!, notifications),
    {wrapper},
  )
  act(() => result.current.load())
  expect(store.getState().alerts.loading).toMatchObject([
    {payload: {request: {params: {before: 'recent'}}}},
  ])
})
