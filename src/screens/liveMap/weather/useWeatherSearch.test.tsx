import {act, renderHook} from '@testing-library/react'
import {Provider} from 'react-redux'
import {createStore} from 'redux'

import {ping} from '@/state/apiHealth/actions'
import {type Action, type ActionStatus, createStatusAction} from '@/state/requests/actions'
import {createClearSuccessAction} from '@/state/requests/createSlice'
import {rootReducer} from '@/state/rootReducer'

import {useWeatherSearch} from './useWeatherSearch'

const mockMap = {
  getCamera: async () => ({zoom: 12}),
  getMapBoundaries: async () => ({
    northEast: {latitude: 42, longitude: -87},
    southWest: {latitude: 41, longitude: -88},
  }),
}
jest.mock('../map/VehiclesMapViewContext', () => ({
  useVehiclesMapViewContext: () => ({getMapViewRef: () => ({current: mockMap})}),
}))

const MINUTE = 60_000

test('a map that rests looks for weather alerts again after a failure, and when its own are old', async () => {
  jest.useFakeTimers()
  const store = createStore(rootReducer)
  const {result} = renderHook(useWeatherSearch, {
    wrapper: ({children}) => <Provider store={store}>{children}</Provider>,
  })
  const state = () => store.getState().weatherAlerts
  const answer = (status: ActionStatus, action: Action) => {
    store.dispatch(createStatusAction(status, {action, payload: {data: []}}))
    store.dispatch(createClearSuccessAction(action.type)(action))
  }
  /** The number of running searches after some time, once the service can be reached. */
  const searchesAfter = async (time: number) => {
    await act(() => jest.advanceTimersByTimeAsync(time))
    answer('SUCCESS', ping())
    await act(() => jest.advanceTimersByTimeAsync(5000))
    return state().loading.length
  }
  expect(await searchesAfter(MINUTE)).toBe(0)

  result.current.lookAround()
  expect(await searchesAfter(0)).toBe(1)
  answer('ERROR', state().loading[0]!)
  expect(state().data).toBeNull()
  expect(await searchesAfter(0)).toBe(1)
  answer('SUCCESS', state().loading[0]!)
  expect(state().data).toEqual([])

  expect(await searchesAfter(MINUTE)).toBe(0)
  expect(await searchesAfter(5 * MINUTE)).toBe(1)
  answer('SUCCESS', state().loading[0]!)
  act(() => result.current.forgetFromAfar(3))
  expect(state().data).toBeNull()
  expect(await searchesAfter(5 * MINUTE)).toBe(0)
})
