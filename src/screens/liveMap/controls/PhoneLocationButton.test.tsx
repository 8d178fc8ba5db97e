import {act, fireEvent, render, screen, waitFor} from '@testing-library/react'
import {makeMutable} from 'react-native-reanimated'

import {showAlert} from '@/platform/dialogs/dialogs'

import type {MapBoundData} from '../map/VehiclesMapViewContext'
import {PhoneLocationButton} from './PhoneLocationButton'

const mockMap = {
  animatedMapBoundData: makeMutable<MapBoundData>({mode: 'vehicle'}),
  animatedShowDeviceLocation: makeMutable(false),
  animatedIsPhoneAwaited: makeMutable(false),
  boundToDeviceAndVehicle: jest.fn(),
}
jest.mock('../map/VehiclesMapViewContext', () => ({useVehiclesMapViewContext: () => mockMap}))
const mockSnapping = makeMutable(false)
const mockSnap = jest.fn(() => mockSnapping.set(true))
jest.mock('../cards/cardsSheet', () => ({
  useVehicleSwitcherCardsBottomSheetContext: () => ({
    animatedIsSnapping: mockSnapping,
    isOnTop: {get: () => true},
    snapToIndex: mockSnap,
  }),
}))

jest.mock('@/platform/dialogs/dialogs', () => ({showAlert: jest.fn()}))
const mockReadPermission = jest.fn()
jest.mock('@/platform/location/location', () => ({
  location: {isEnabled: async () => true, readPermission: () => mockReadPermission()},
}))

test('the map looks for the phone when the cards have made room', async () => {
  mockMap.boundToDeviceAndVehicle.mockResolvedValueOnce(undefined)
  render(<PhoneLocationButton />)
  fireEvent.click(screen.getByRole('button', {name: 'Show my location'}))
  // Otherwise the camera would still use the previous padding.
  await act(() => new Promise(resolve => setTimeout(resolve, 50)))
  expect(mockMap.boundToDeviceAndVehicle).not.toHaveBeenCalled()
  mockSnapping.set(false)
  await waitFor(() => expect(mockMap.boundToDeviceAndVehicle).toHaveBeenCalledTimes(1))
})

test.each([
  // The user has seen an alert.
  ['denied', 0],
  ['granted', 1],
])('a phone that does not find itself while the permission is %s', async (status, alerts) => {
  mockReadPermission.mockReset().mockResolvedValue({status})
  mockMap.boundToDeviceAndVehicle.mockRejectedValueOnce(new Error('no fix'))
  render(<PhoneLocationButton />)
  fireEvent.click(screen.getByRole('button', {name: 'Show my location'}))
  mockSnapping.set(false)
  await waitFor(() => expect(mockReadPermission).toHaveBeenCalled())
  await waitFor(() => expect(showAlert).toHaveBeenCalledTimes(alerts))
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
