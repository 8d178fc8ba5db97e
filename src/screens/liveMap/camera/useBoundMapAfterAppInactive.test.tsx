import {render} from '@testing-library/react'
import {makeMutable} from 'react-native-reanimated'

import {type CameraState, FREE} from './cameraState'
import {useBoundMapAfterAppInactive} from './useBoundMapAfterAppInactive'

const mockCamera = makeMutable<CameraState>({state: 'following', target: 'vehicle'})
jest.mock('../map/VehiclesMapViewContext', () => ({
  useVehiclesMapViewContext: () => ({animatedCamera: mockCamera}),
}))

const isOnTop = makeMutable(true)
const trigger = makeMutable(false)

function Sheet() {
  useBoundMapAfterAppInactive({
    context: {isOnTop},
    animatedTriggerMapBoundUpdate: trigger,
  })
  return null
}

function show(visibilityState: DocumentVisibilityState) {
  jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(visibilityState)
  document.dispatchEvent(new Event('visibilitychange'))
}

test.each([
  ['a map that the user moved', FREE, true, 40_001, true],
  ['one that he moved a moment ago', FREE, true, 40_000, false],
  ['one that follows the vehicle', {state: 'following', target: 'vehicle'}, true, 60_000, false],
  ['one below another sheet', FREE, false, 60_000, false],
] as const)('%s', (_, camera, isInFront, time, isBoundAgain) => {
  jest.useFakeTimers()
  mockCamera.set(camera)
  isOnTop.set(isInFront)
  trigger.set(false)
  render(<Sheet />)
  show('hidden')
  jest.advanceTimersByTime(time)
  show('visible')
  expect(trigger.get()).toBe(isBoundAgain)
})
