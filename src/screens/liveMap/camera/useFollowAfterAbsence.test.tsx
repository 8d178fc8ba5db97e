/*
 * Checks when a return to the app asks the sheet to aim the camera again. Hiding and showing the
 * document stands for leaving and returning, with fake time passing in between.
 */
import {render} from '@testing-library/react'
import {makeMutable} from 'react-native-reanimated'

import {type CameraState, FREE} from './cameraState'
import {useFollowAfterAbsence} from './useFollowAfterAbsence'

const mockCamera = makeMutable<CameraState>({state: 'following', target: 'vehicle'})
jest.mock('../map/VehiclesMapViewContext', () => ({
  useVehiclesMapViewContext: () => ({animatedCamera: mockCamera}),
}))

/**
 * Read when the app changes state, so a test can set it before leaving.
 */
const isOnTop = makeMutable(true)
const animatedShouldAim = makeMutable(false)

function Sheet() {
  useFollowAfterAbsence({
    context: {isOnTop},
    animatedShouldAim,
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
] as const)('%s', (_, camera, isInFront, time, shouldAim) => {
  // Faked before rendering, because the hook reads the clock on its first render.
  jest.useFakeTimers()
  mockCamera.set(camera)
  isOnTop.set(isInFront)
  animatedShouldAim.set(false)
  render(<Sheet />)
  show('hidden')
  jest.advanceTimersByTime(time)
  show('visible')
  expect(animatedShouldAim.get()).toBe(shouldAim)
})
