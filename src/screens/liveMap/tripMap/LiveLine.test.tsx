import {render} from '@testing-library/react'
import {makeMutable} from 'react-native-reanimated'
import {Provider} from 'react-redux'
import {createStore} from 'redux'

import type {AnimatedPolylineProps} from '@/components/Map/map.types'
import {rootReducer} from '@/state/rootReducer'

import {ACTIVE_MARKER_MOVEMENT_DESCRIPTOR_REASONS as reasons} from '../map/activeMarkerMovement'
import {LiveLine} from './LiveLine'

const at = (latitude: number) => ({latitude, longitude: -87})
const mockMap = {
  animatedActiveMarkerCoordinateLatitude: makeMutable(3.5),
  animatedActiveMarkerCoordinateLongitude: makeMutable(-87),
  animatedActiveMarkerMovementDescriptor: makeMutable({
    reason: reasons.REGULAR_UPDATE_ANIMATED_5_SECONDS_CONFIG,
    locationSnapshots: [at(3), at(4)],
    contextualPastLocationSnapshot: at(2),
    secondLastLocationSnapshot: at(3),
  }),
  animatedGrowingPolylineStartLocationSnapshot: makeMutable(at(3)),
}
jest.mock('../map/VehiclesMapViewContext', () => ({useVehiclesMapViewContext: () => mockMap}))
jest.mock('../selection', () => ({useMapVehicleId: () => 'a'}))
const mockLines: AnimatedPolylineProps['line'][] = []
jest.mock('@/components/Map/AnimatedPolyline', () => ({
  AnimatedPolyline({line}: AnimatedPolylineProps) {
    mockLines.push(line)
    return null
  },
}))

test('a trip that comes while the marker is on its way is drawn as far as that', () => {
  render(
    <Provider store={createStore(rootReducer)}>
      <LiveLine />
    </Provider>,
  )
  expect(mockLines.map(line => line.get().coordinates)).toEqual([
    [at(2), at(3)],
    [at(3), at(3.5)],
  ])
})
