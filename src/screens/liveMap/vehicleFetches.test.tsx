/*
 * Tests three reasons for fetching vehicles. The first test lets fetches fail and counts the
 * alerts, the second checks which vehicles are requested on return to the cards, and the third
 * follows a parked vehicle through a running simulator. The hooks for returning do nothing on
 * their first arrival, so those tests pass true, false and true again.
 */
import {act, render, renderHook} from '@testing-library/react'
import type {PropsWithChildren} from 'react'
import {Provider} from 'react-redux'

import {IsScreenFocusedContext} from '@/navigation/context/useIsScreenFocused'
import {showAlert} from '@/platform/dialogs/dialogs'
import {setToken} from '@/state/authorization/actions'
import {createStatusAction} from '@/state/requests/actions'
import {createClearErrorAction} from '@/state/requests/createSlice'
import {getStore} from '@/state/store'
import {setSortedVehicleIds} from '@/state/vehicles/actions'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

import {createListeningStore} from '../../../test/createListeningStore'
import {startSignedIn} from '../../../test/startSignedIn'
import {useMapVehicleId} from './selection'
import {
  useFetchOfMissedStops,
  useFetchOnReturnToCards,
  useVehicleBulkProximityFetch,
} from './vehicleFetches'

jest.mock('@/platform/dialogs/dialogs', () => ({showAlert: jest.fn()}))
jest.mock('./selection', () => ({useMapVehicleId: jest.fn()}))

function Cards() {
  useVehicleBulkProximityFetch()
  return null
}

// The expired session carries the same token in its header as the one that the test puts into the
// store.
test.each([
  {name: 'offline', failure: {}, alerts: 0},
  {
    name: 'when the session has expired',
    failure: {config: {headers: {authorization: 'token'}}, response: {status: 401}},
    alerts: 0,
  },
  {name: 'when the service fails', failure: {response: {status: 500}}, alerts: 1},
])(
  '$name, $alerts alerts ask to contact support, however many cards are passed',
  ({failure, alerts}) => {
    jest.mocked(showAlert).mockClear()
    const store = createListeningStore()
    store.dispatch(setToken('token'))
    store.dispatch(setSortedVehicleIds(['a', 'b', 'c']))
    const draw = () => (
      <Provider store={store}>
        <IsScreenFocusedContext value={{isScreenFocused: true}}>
          <Cards />
        </IsScreenFocusedContext>
      </Provider>
    )
    jest.mocked(useMapVehicleId).mockReturnValue('a')
    const {rerender} = render(draw())
    for (const vehicleId of ['b', 'c', 'a']) {
      const action = store.getState().vehicles.loading.at(-1)!
      // The failure is spread last, so its `config`, where it has one, replaces the payload of the
      // action. The other cases keep that payload.
      const payload = {config: action.payload, ...failure}
      // Leaving `act` flushes the effects, so the hook has seen this error before the next vehicle
      // is selected.
      act(() => {
        store.dispatch(createStatusAction('ERROR', {action, payload}))
        store.dispatch(createClearErrorAction(action.type)(action))
      })
      jest.mocked(useMapVehicleId).mockReturnValue(vehicleId)
      rerender(draw())
    }
    // With status 500 three fetches fail, but the first alert sets `isTold`, and only an answered
    // fetch would reset it. One alert remains.
    expect(showAlert).toHaveBeenCalledTimes(alerts)
  },
)

test('the vehicles around the shown one are fetched again when the user comes back to the cards', () => {
  const store = createListeningStore()
  store.dispatch(setToken('token'))
  store.dispatch(setSortedVehicleIds(['a', 'b', 'c', 'd', 'e', 'f']))
  jest.mocked(useMapVehicleId).mockReturnValue('b')
  // The first true only marks that the cards have been in front. Nothing is fetched for it.
  const {rerender} = renderHook(useFetchOnReturnToCards, {
    initialProps: true,
    wrapper: ({children}) => <Provider store={store}>{children}</Provider>,
  })
  // The effect depends on the flag, so it must become false before another true counts as a
  // return.
  rerender(false)
  const fetched = () => store.getState().vehicles.loading.map(({meta}) => meta)
  expect(fetched()).toEqual([])
  rerender(true)
  // 'b' has index 1. The distances -1, -2, 0, 1 and 2 lead to 'a', nothing, 'b', 'c' and 'd', in
  // that order. 'e' and 'f' are too far away.
  expect(fetched()).toEqual([expect.objectContaining({vehicleIds: ['a', 'b', 'c', 'd']})])
})

/**
 * Provides the store from `getStore`, not a separate one from `createListeningStore` as in the
 * tests above.
 */
const Surroundings = ({children}: PropsWithChildren) => (
  <Provider store={getStore()}>{children}</Provider>
)

test('a vehicle that has parked while the map was covered stands when it is seen again', async () => {
  const {control, simulator, state, until, vehicleId} = await startSignedIn()
  const isRunning = () => getVehicleByVehicleId(state(), {vehicleId})!.isRunning
  const {rerender} = renderHook(useFetchOfMissedStops, {initialProps: true, wrapper: Surroundings})
  // The first arrival requests nothing, so a later fetch must come from the return.
  expect(state().vehicles.loading).toEqual([])

  rerender(false)
  await control('drive', {vehicleId, action: 'stop'})
  // The store must still take the vehicle for a running one here. The hook requests only vehicles
  // that are running according to the store, so with the stop already known it would have nothing
  // to fetch.
  expect(isRunning()).toBe(true)
  rerender(true)
  // The answer arrives asynchronously, so the test waits until the store has changed.
  await act(() => until(() => !isRunning()))
  await simulator.close()
})
