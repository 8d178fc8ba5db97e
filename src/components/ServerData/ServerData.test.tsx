import {act, fireEvent, render, screen} from '@testing-library/react'
import {Text} from 'react-native'
import {Provider} from 'react-redux'

import {IsScreenFocusedContext} from '@/navigation/context/useIsScreenFocused'
import {ping} from '@/state/apiHealth/actions'
import {setToken} from '@/state/authorization/actions'
import {type ActionStatus, createStatusAction} from '@/state/requests/actions'
import {createClearSuccessAction} from '@/state/requests/createSlice'
import type {RootState} from '@/state/rootReducer'
import {fetchMonths} from '@/state/tripMonths/actions'
import {useSelector} from '@/state/useSelector'

import {createListeningStore} from '../../../test/createListeningStore'
import {ServerData} from './ServerData'
import {useFetch} from './useFetch'

function Trips({vehicleId}: {vehicleId: string}) {
  const fetch = useFetch(fetchMonths, [{vehicleId}])
  const months = useSelector(({tripMonths}: RootState) => tripMonths.data?.[vehicleId])
  return (
    <ServerData
      name="the trips"
      fetch={fetch}
      data={months}
      empty={<Text>No trips</Text>}
      gone="This vehicle is no longer available."
    >
      {([newest]) => <Text>{newest?.label}</Text>}
    </ServerData>
  )
}

function setUp() {
  const store = createListeningStore()
  store.dispatch(setToken('token'))
  const draw = (vehicleId: string, isScreenFocused = true) => (
    <Provider store={store}>
      <IsScreenFocusedContext value={{isScreenFocused}}>
        <Trips vehicleId={vehicleId} />
      </IsScreenFocusedContext>
    </Provider>
  )
  const {container, rerender} = render(draw('a'))
  const requests = () => store.getState().tripMonths.loading
  return {
    show: (...args: Parameters<typeof draw>) => rerender(draw(...args)),
    face: () => container.textContent || screen.getByRole('progressbar').getAttribute('aria-label'),
    /** The vehicles whose months have been requested. */
    asked: () => requests().map(({meta}) => (meta as {vehicleId: string}).vehicleId),
    answer: (status: ActionStatus, payload?: object) =>
      act(() => {
        store.dispatch(createStatusAction(status, {action: requests()[0]!, payload}))
      }),
    giveSignOfLife: () =>
      act(() => {
        const action = ping()
        store.dispatch(createStatusAction('SUCCESS', {action, payload: {}}))
        store.dispatch(createClearSuccessAction(action.type)(action))
      }),
  }
}

const months = (...labels: string[]) => ({
  data: {months: labels.map(label => ({label, year: 2026, month: 5}))},
})
const FAILURE = 'The trips could not be loaded.Try Again'

test('data that could not be loaded is fetched again when the service can be reached, or on a press', () => {
  const {face, asked, answer, giveSignOfLife} = setUp()
  expect(face()).toBe('Loading the trips')
  answer('ERROR', {message: 'no network'})
  expect([face(), asked()]).toEqual([FAILURE, []])

  giveSignOfLife()
  // Automatic attempts do not switch back to the spinner.
  expect([face(), asked()]).toEqual([FAILURE, ['a']])
  answer('ERROR', {response: {status: 503}})

  fireEvent.click(screen.getByRole('button', {name: 'Try Again'}))
  expect([face(), asked()]).toEqual(['Loading the trips', ['a']])
  answer('SUCCESS', months('May 2026'))
  giveSignOfLife()
  expect([face(), asked()]).toEqual(['May 2026', []])
})

const expired = {config: {headers: {authorization: 'token'}}, response: {status: 401}}

test.each([
  ['an aborted request is repeated', 'ABORT', undefined, 'Loading the trips', ['a']],
  ['a refusal is not', 'ERROR', {response: {status: 403}}, FAILURE, []],
  ['nor is that of an expired session', 'ERROR', expired, FAILURE, []],
  [
    'what has gone is not, not even by the user',
    'ERROR',
    {response: {status: 403, data: {reason: 'VEHICLE_NOT_FOUND'}}},
    'This vehicle is no longer available.',
    [],
  ],
] as const)('%s', (_, status, payload, expectedFace, expectedRequests) => {
  const {face, asked, answer, giveSignOfLife} = setUp()
  answer(status, payload)
  giveSignOfLife()
  expect([face(), asked()]).toEqual([expectedFace, expectedRequests])
})

test('the data is fetched whenever the user comes back, and for another vehicle', () => {
  const {show, face, asked, answer} = setUp()
  answer('SUCCESS', months('May 2026'))
  show('a', false)
  show('b', false)
  expect(asked()).toEqual([])
  show('a')
  expect([face(), asked()]).toEqual(['May 2026', ['a']])
  answer('ERROR', {message: 'no network'})
  expect(face()).toBe('May 2026')

  show('b')
  expect([face(), asked()]).toEqual(['Loading the trips', ['b']])
  answer('SUCCESS', months())
  expect(face()).toBe('No trips')
})
