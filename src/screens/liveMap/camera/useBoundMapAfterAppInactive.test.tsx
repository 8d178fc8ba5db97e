import {render} from '@testing-library/react'
import {makeMutable} from 'react-native-reanimated'

import type {MapBoundData} from '../map/VehiclesMapViewContext'
import {useBoundMapAfterAppInactive} from './useBoundMapAfterAppInactive'

const mockBoundData = makeMutable<MapBoundData>({mode: 'none'})
jest.mock('../map/VehiclesMapViewContext', () => ({
  useVehiclesMapViewContext: () => ({animatedMapBoundData: mockBoundData}),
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
  ['a map that the user moved', 'none', true, 40_001, true],
  ['one that he moved a moment ago', 'none', true, 40_000, false],
  ['one that follows the vehicle', 'vehicle', true, 60_000, false],
  ['one below another sheet', 'none', false, 60_000, false],
] as const)('%s', (_, mode, isInFront, time, isBoundAgain) => {
  jest.useFakeTimers()
  mockBoundData.set({mode})
  isOnTop.set(isInFront)
  trigger.set(false)
  render(<Sheet />)
  show('hidden')
  jest.advanceTimersByTime(time)
  show('visible')
  expect(trigger.get()).toBe(isBoundAgain)
})
