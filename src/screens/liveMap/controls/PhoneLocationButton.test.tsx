import {act, fireEvent, render, screen, waitFor} from '@testing-library/react'
import {makeMutable} from 'react-native-reanimated'

import type {MapBoundData} from '../map/VehiclesMapViewContext'
import {PhoneLocationButton} from './PhoneLocationButton'

const mockMap = {
  animatedMapBoundData: makeMutable<MapBoundData>({mode: 'vehicle'}),
  animatedShowDeviceLocation: makeMutable(false),
  boundToDeviceAndVehicle: jest.fn(),
}
jest.mock('../map/VehiclesMapViewContext', () => ({useVehiclesMapViewContext: () => mockMap}))
const mockSnapping = makeMutable(false)
const mockSnap = jest.fn(() => mockSnapping.set(true))
jest.mock('../cards/cardsSheet', () => ({
  useVehicleSwitcherCardsBottomSheetContext: () => ({
    animatedIsSnapping: mockSnapping,
    isFocused: {get: () => true},
    getBottomSheetRef: () => ({current: {snapToIndex: mockSnap}}),
  }),
}))

test('the map looks for the phone when the cards have made room', async () => {
  // Nobody may know where it is, of which the user has been told.
  mockMap.boundToDeviceAndVehicle.mockRejectedValue(new Error('denied'))
  render(<PhoneLocationButton />)
  fireEvent.click(screen.getByRole('button', {name: 'Show my location'}))
  // The camera would aim by the room that they have left.
  await act(() => new Promise(resolve => setTimeout(resolve, 50)))
  expect(mockMap.boundToDeviceAndVehicle).not.toHaveBeenCalled()
  mockSnapping.set(false)
  await waitFor(() => expect(mockMap.boundToDeviceAndVehicle).toHaveBeenCalledTimes(1))
})

test('the phone is shown until the map follows something, or the cards are covered', async () => {
  const show = () => {
    mockMap.animatedShowDeviceLocation.set(true)
    mockMap.animatedMapBoundData.set({mode: 'none'})
  }
  const isShown = () => mockMap.animatedShowDeviceLocation.get()
  const {unmount} = render(<PhoneLocationButton />)
  act(show)
  await screen.findByRole('button', {pressed: true})
  act(() => mockMap.animatedMapBoundData.set({mode: 'vehicles'}))
  await waitFor(() => expect(isShown()).toBe(false))
  act(show)
  expect(isShown()).toBe(true)
  unmount()
  expect(isShown()).toBe(false)
})
