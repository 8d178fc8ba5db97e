import {renderHook} from '@testing-library/react'
import {makeMutable} from 'react-native-reanimated'

import type {MapBoundData} from '../map/VehiclesMapViewContext'
import {useBoundAfterPadding} from './useBoundAfterPadding'

const mockBoundData = makeMutable<MapBoundData>({mode: 'vehicle'})
jest.mock('../map/VehiclesMapViewContext', () => ({
  useVehiclesMapViewContext: () => ({animatedMapBoundData: mockBoundData}),
}))

test('the map is aimed once, and not away from what the user has chosen meanwhile', () => {
  jest.useFakeTimers()
  const {result} = renderHook(() => useBoundAfterPadding(275))
  const bound = jest.fn()
  result.current('vehicle', bound)
  result.current('vehicle', bound)
  jest.advanceTimersByTime(275)
  expect(bound).toHaveBeenCalledTimes(1)

  result.current('vehicle', bound)
  mockBoundData.set({mode: 'vehicles'})
  jest.advanceTimersByTime(275)
  expect(bound).toHaveBeenCalledTimes(1)
})
