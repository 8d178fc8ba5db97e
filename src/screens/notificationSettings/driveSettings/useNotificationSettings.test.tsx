import {act, renderHook} from '@testing-library/react'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'

import {IsScreenFocusedContext} from '@/navigation/context/useIsScreenFocused'
import {setToken} from '@/state/authorization/actions'
import {type ActionStatus, createStatusAction} from '@/state/requests/actions'

import {createListeningStore} from '../../../../test/createListeningStore'
import {useNotificationSettings} from './useNotificationSettings'

const slices = ['driveAlerts', 'curfews', 'geoZones', 'speedBands'] as const
type Slice = (typeof slices)[number]

test('only missing settings are waited for, and fetched again', () => {
  const store = createListeningStore()
  store.dispatch(setToken('token'))
  const {result} = renderHook(() => useNotificationSettings('V'), {
    wrapper: ({children}: {children: ReactNode}) => (
      <Provider store={store}>
        <IsScreenFocusedContext value={{isScreenFocused: true}}>{children}</IsScreenFocusedContext>
      </Provider>
    ),
  })
  const asked = () => slices.filter(slice => store.getState()[slice].loading.length > 0)
  const answer = (slice: Slice, status: ActionStatus, data?: unknown) =>
    act(() => {
      const action = store.getState()[slice].loading[0]!
      store.dispatch(createStatusAction(status, {action, payload: {data}}))
    })
  expect(asked()).toEqual(slices)

  answer('curfews', 'ERROR')
  answer('driveAlerts', 'SUCCESS', {_id: 'D', vehicleId: 'V'})
  answer('speedBands', 'SUCCESS', [])
  expect(result.current).toMatchObject({settings: null, fetch: {status: 'loading'}})
  answer('geoZones', 'SUCCESS', [{_id: 'Z', isActive: false}])
  expect(result.current).toMatchObject({settings: null, fetch: {status: 'answered'}})

  act(() => {
    if (!result.current.settings) result.current.fetch.retry()
  })
  expect(asked()).toEqual(['curfews'])
  answer('curfews', 'SUCCESS', [])
  expect(result.current.settings).toEqual({
    rules: {driveAlertsId: 'D', vehicleId: 'V'},
    geoZones: {count: 1, isAnyActive: false},
    curfews: {count: 0, isAnyActive: false},
    hasSpeedBands: false,
  })
})
