/*
 * Checks that a delayed aim happens once, and is dropped when the camera's target has changed or
 * the hook has unmounted before the 275 ms are over.
 */
import {renderHook} from '@testing-library/react'
import {makeMutable} from 'react-native-reanimated'

import {type CameraState, FREE} from './cameraState'
import {useFollowAfterPadding} from './useFollowAfterPadding'

const mockCamera = makeMutable<CameraState>({state: 'waiting', target: 'vehicle'})
const mockFollow = jest.fn()
jest.mock('../map/VehiclesMapViewContext', () => ({
  useVehiclesMapViewContext: () => ({animatedCamera: mockCamera, follow: mockFollow}),
}))

test('the map is aimed once, and not away from what the user has chosen meanwhile', () => {
  jest.useFakeTimers()
  const {result, unmount} = renderHook(() => useFollowAfterPadding(275))
  const aim = () => {
    mockCamera.set({state: 'waiting', target: 'vehicle'})
    result.current('vehicle')
  }
  aim()
  // Outdates the first aim. Both timers fire, but only the second still finds itself wanted.
  aim()
  jest.advanceTimersByTime(275)
  expect(mockFollow.mock.calls).toEqual([['vehicle']])

  aim()
  // From here on each aim is overtaken, by another target, a free camera or unmounting, so the
  // count stays at one.
  mockCamera.set({state: 'following', target: 'vehicles'})
  jest.advanceTimersByTime(275)
  aim()
  mockCamera.set(FREE)
  jest.advanceTimersByTime(275)
  aim()
  unmount()
  jest.advanceTimersByTime(275)
  expect(mockFollow).toHaveBeenCalledTimes(1)
})
