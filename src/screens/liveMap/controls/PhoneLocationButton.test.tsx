import {act, fireEvent, render, screen, waitFor} from '@testing-library/react'
import {makeMutable} from 'react-native-reanimated'

import {showAlert} from '@/platform/dialogs/dialogs'

import {type CameraState, FREE} from '../camera/nextCamera'
import {PhoneLocationButton} from './PhoneLocationButton'

const mockMap = {
  animatedCamera: makeMutable<CameraState>({state: 'following', target: 'vehicle'}),
  animatedShowDeviceLocation: makeMutable(false),
  animatedIsPhoneAwaited: makeMutable(false),
  wish: () => () => true,
}
jest.mock('../map/VehiclesMapViewContext', () => ({
  useMapCamera: () => mockMap,
  useVehiclesMapViewContext: () => mockMap,
}))
const mockShowPhone = jest.fn()
jest.mock('../camera/useShowPhone', () => ({useShowPhone: () => mockShowPhone}))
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
  mockShowPhone.mockResolvedValueOnce(undefined)
  render(<PhoneLocationButton />)
  fireEvent.click(screen.getByRole('button', {name: 'Show my location'}))
  // Otherwise the camera would still use the previous padding.
  await act(() => new Promise(resolve => setTimeout(resolve, 50)))
  expect(mockShowPhone).not.toHaveBeenCalled()
  mockSnapping.set(false)
  await waitFor(() => expect(mockShowPhone).toHaveBeenCalledTimes(1))
})

test.each([
  // The user has seen an alert.
  ['denied', 0],
  ['granted', 1],
])('a phone that does not find itself while the permission is %s', async (status, alerts) => {
  mockReadPermission.mockReset().mockResolvedValue({status})
  mockShowPhone.mockRejectedValueOnce(new Error('no fix'))
  render(<PhoneLocationButton />)
  fireEvent.click(screen.getByRole('button', {name: 'Show my location'}))
  mockSnapping.set(false)
  await waitFor(() => expect(mockReadPermission).toHaveBeenCalled())
  await waitFor(() => expect(showAlert).toHaveBeenCalledTimes(alerts))
})

test('the phone is shown until the map follows something, or the cards are covered', async () => {
  const show = () => {
    mockMap.animatedShowDeviceLocation.set(true)
    mockMap.animatedCamera.set(FREE)
  }
  const isShown = () => mockMap.animatedShowDeviceLocation.get()
  const {unmount} = render(<PhoneLocationButton />)
  act(show)
  await screen.findByRole('button', {pressed: true})
  act(() => mockMap.animatedCamera.set({state: 'following', target: 'vehicles'}))
  await waitFor(() => expect(isShown()).toBe(false))
  act(show)
  expect(isShown()).toBe(true)
  unmount()
  expect(isShown()).toBe(false)
})
