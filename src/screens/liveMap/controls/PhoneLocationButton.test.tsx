import {act, fireEvent, render, screen, waitFor} from '@testing-library/react'
import {makeMutable} from 'react-native-reanimated'

import type {MapBoundData} from '../map/VehiclesMapViewContext'
import {PhoneLocationButton} from './PhoneLocationButton'

const mockMap = {
  animatedMapBoundData: makeMutable<MapBoundData>({mode: 'vehicle'}),
  animatedMaxZoomLevel: makeMutable(20),
  animatedShowDeviceLocation: makeMutable(false),
  boundToDeviceAndVehicle: jest.fn(),
}
jest.mock('../map/VehiclesMapViewContext', () => ({useVehiclesMapViewContext: () => mockMap}))
const mockSnapping = makeMutable(false)
const mockSnap = jest.fn(() => mockSnapping.set(true))
jest.mock('../cards/cardsSheet', () => ({
  useVehicleSwitcherCardsBottomSheetContext: () => ({
    animatedIsSnapping: mockSnapping,
    getBottomSheetRef: () => ({current: {snapToIndex: mockSnap}}),
  }),
}))

test.each([
  ['that has been found', async () => {}],
  ['that nobody may know', () => Promise.reject(new Error('denied'))],
])('the map keeps some distance to a phone %s, and only until it has looked', async (_, find) => {
  mockMap.boundToDeviceAndVehicle.mockReset().mockImplementation(find)
  render(<PhoneLocationButton />)
  fireEvent.click(screen.getByRole('button', {name: 'Show my location'}))
  expect(mockMap.animatedMaxZoomLevel.get()).toBe(16)

  // The cards are still on their way down: the camera would aim by the room that they have left.
  await act(() => new Promise(resolve => setTimeout(resolve, 50)))
  expect(mockMap.boundToDeviceAndVehicle).not.toHaveBeenCalled()
  mockSnapping.set(false)
  await waitFor(() => expect(mockMap.boundToDeviceAndVehicle).toHaveBeenCalledTimes(1))
  await waitFor(() => expect(mockMap.animatedMaxZoomLevel.get()).toBe(20))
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
