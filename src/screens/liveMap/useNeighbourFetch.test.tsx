/*
 * Lets the fetches of several cards fail one after the other and counts the alerts. `Cards` only
 * runs the hook, while the mocked `useMapVehicleId` decides which vehicle is selected. No fetch
 * succeeds in between, so the hook's memory of having told the user is never reset.
 */
import {act, render} from '@testing-library/react'
import {Provider} from 'react-redux'

import {IsScreenFocusedContext} from '@/navigation/context/useIsScreenFocused'
import {showAlert} from '@/platform/dialogs/dialogs'
import {setToken} from '@/state/authorization/actions'
import {createStatusAction} from '@/state/requests/actions'
import {createClearErrorAction} from '@/state/requests/createSlice'
import {setSortedVehicleIds} from '@/state/vehicles/actions'

import {createListeningStore} from '../../../test/createListeningStore'
import {useMapVehicleId} from './selection'
import {useNeighbourFetch} from './useNeighbourFetch'

jest.mock('@/platform/dialogs/dialogs', () => ({showAlert: jest.fn()}))
jest.mock('./selection', () => ({useMapVehicleId: jest.fn()}))

function Cards() {
  useNeighbourFetch()
  return null
}

// The offline case has no `response` at all, and the other two differ only in their status.
test.each([
  {name: 'offline', failure: {}, alerts: 0},
  {name: 'when the session has expired', failure: {response: {status: 401}}, alerts: 0},
  {name: 'when the service fails', failure: {response: {status: 500}}, alerts: 1},
])(
  '$name, $alerts alerts ask to contact support, however many cards are passed',
  ({failure, alerts}) => {
    jest.mocked(showAlert).mockClear()
    const store = createListeningStore()
    store.dispatch(setToken('token'))
    store.dispatch(setSortedVehicleIds(['a', 'b', 'c']))
    // A new element for each call, because React would skip rendering an identical one, and a
    // changed mock value does not cause a render by itself.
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
      // The latest pending fetch belongs to the vehicle selected last: first 'a', then 'b', then
      // 'c'. The final change back to 'a' is not followed by a failure, so three fetches fail.
      const action = store.getState().vehicles.loading.at(-1)!
      const payload = {config: action.payload, ...failure}
      act(() => {
        store.dispatch(createStatusAction('ERROR', {action, payload}))
        store.dispatch(createClearErrorAction(action.type)(action))
      })
      jest.mocked(useMapVehicleId).mockReturnValue(vehicleId)
      rerender(draw())
    }
    expect(showAlert).toHaveBeenCalledTimes(alerts)
  },
)
