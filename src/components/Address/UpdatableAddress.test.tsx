import {act, fireEvent, render, screen} from '@testing-library/react'
import type {ComponentProps} from 'react'
import {Provider} from 'react-redux'

import {type Action, createStatusAction} from '@/state/requests/actions'
import type {AddressToFind} from '@/state/reverseGeocode/actions'

import {answered} from '../../../test/answered'
import {createListeningStore} from '../../../test/createListeningStore'
import {UpdatableAddress} from './UpdatableAddress'

const MINUTE = 60_000

function show(props: Partial<ComponentProps<typeof UpdatableAddress>> = {}) {
  const store = createListeningStore()
  const draw = (latitude: number) => (
    <Provider store={store}>
      <UpdatableAddress latitude={latitude} longitude={-87} cacheKey="car" {...props} />
    </Provider>
  )
  const {rerender} = render(draw(41))
  const requests = () => store.getState().reverseGeocode.loading
  return {
    moveTo: (latitude: number) => rerender(draw(latitude)),
    /** The latitudes for which an address was requested. */
    lookedUp: () => requests().map(({meta}) => (meta as AddressToFind).latitude),
    answer: (data: string) =>
      act(() => {
        store.dispatch(answered(requests()[0] as Action, data))
      }),
    fail: () =>
      act(async () => {
        store.dispatch(createStatusAction('ERROR', {action: requests()[0] as Action, payload: {}}))
      }),
  }
}

beforeEach(() => jest.useFakeTimers({now: 0}))
afterEach(() => jest.useRealTimers())

test('an address follows the vehicle for two minutes, and then waits to be asked', () => {
  const {answer, lookedUp, moveTo} = show({initialAddress: '1 Main St'})
  expect(lookedUp()).toEqual([])
  screen.getByText('1 Main St')

  jest.setSystemTime(2 * MINUTE)
  moveTo(42)
  expect(lookedUp()).toEqual([42])
  answer('2 Main St')
  screen.getByText('2 Main St')

  jest.setSystemTime(2 * MINUTE + 1)
  moveTo(43)
  expect(lookedUp()).toEqual([])
  fireEvent.click(screen.getByText('Refresh Address'))
  expect(lookedUp()).toEqual([43])
  answer('3 Main St')

  jest.setSystemTime(4 * MINUTE)
  moveTo(44)
  expect(lookedUp()).toEqual([44])
})

test('a vehicle that moves on during the first look-up is looked up where it stops', () => {
  const {answer, lookedUp, moveTo} = show()
  screen.getByLabelText('Looking up the address')
  moveTo(42)
  expect(lookedUp()).toEqual([41])
  answer('1 Main St')
  expect(lookedUp()).toEqual([42])
  answer('2 Main St')
  screen.getByText('2 Main St')
})

test('a look-up that fails can be repeated, and the address of an earlier place is not shown', async () => {
  const {fail, answer, moveTo} = show()
  for (const [latitude, address] of [
    [41, '1 Main St'],
    [42, '2 Main St'],
  ] as const) {
    moveTo(latitude)
    await fail()
    expect(screen.queryByText(/Main St/)).toBeNull()
    fireEvent.click(screen.getByText('Refresh Address'))
    answer(address)
    screen.getByText(address)
  }
})

test('a device without a position has no address to look up', () => {
  expect(show({latitude: 0, longitude: 0}).lookedUp()).toEqual([])
})
