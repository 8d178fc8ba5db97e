import {act, renderHook} from '@testing-library/react'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'

import {IsScreenFocusedContext} from '@/navigation/context/useIsScreenFocused'
import {setToken} from '@/state/authorization/actions'
import {type Action, createStatusAction} from '@/state/requests/actions'

import {answered} from '../../../../test/answered'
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
  const end = (slice: Slice, toOutcome: (action: Action) => Action) =>
    act(() => void store.dispatch(toOutcome(store.getState()[slice].loading[0]!)))
  const answer = (slice: Slice, content: unknown) => end(slice, action => answered(action, content))
  expect(asked()).toEqual(slices)

  end('curfews', action => createStatusAction('ERROR', {action, payload: {}}))
  answer('driveAlerts', {_id: 'D', vehicleId: 'V'})
  answer('speedBands', [])
  expect(result.current).toMatchObject({settings: null, fetch: {status: 'loading'}})
  answer('geoZones', [{_id: 'Z', vehicleId: 'V', isActive: false}])
  expect(result.current).toMatchObject({settings: null, fetch: {status: 'answered'}})

  act(() => {
    if (!result.current.settings) result.current.fetch.retry()
  })
  expect(asked()).toEqual(['curfews'])
  answer('curfews', [])
  expect(result.current.settings).toEqual({
    rules: {driveAlertsId: 'D', vehicleId: 'V'},
    geoZones: {count: 1, isAnyActive: false},
    curfews: {count: 0, isAnyActive: false},
    hasSpeedBands: false,
  })
})
