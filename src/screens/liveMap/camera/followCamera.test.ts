import type {ActiveMarkerMovementReason} from '../map/activeMarkerMovement'
import {DEFAULT_VEHICLE_CAMERA, type VehiclesMapBoundMode} from './cameraSettings'
import {isCameraOnMarker, toCameraMove} from './followCamera'

const from = {latitude: 1, longitude: 2}
const to = {latitude: 3, longitude: 4}

test.each<[ActiveMarkerMovementReason, VehiclesMapBoundMode, 'jumps' | 'glides' | 'stays']>([
  ['vehicleSwitched', 'vehicle', 'jumps'],
  ['vehicleSwitched', 'trip', 'jumps'],
  ['vehicleSwitched', 'none', 'jumps'],
  ['regularUpdate_15SecondsConfig', 'vehicle', 'glides'],
  ['regularUpdate_15SecondsConfig', 'none', 'stays'],
  ['parkedImmediate_5SecondsConfig', 'vehicle', 'jumps'],
  ['parkedImmediate_5SecondsConfig', 'vehicles', 'stays'],
  ['regularUpdateAnimated_5SecondsConfig', 'vehicle', 'stays'],
])('after "%s" in mode "%s" the camera %s', (reason, mode, outcome) => {
  const move = toCameraMove(
    {
      reason,
      locationSnapshots: [from, to],
      contextualPastLocationSnapshot: null,
      secondLastLocationSnapshot: null,
    },
    mode,
  )
  expect(move).toEqual(
    outcome === 'stays'
      ? null
      : {camera: {...DEFAULT_VEHICLE_CAMERA, center: to}, isAnimated: outcome === 'glides'},
  )
})

test.each([
  [true, 5000, 'vehicle', true],
  [true, 5000, 'none', false],
  [true, 15_000, 'vehicle', false],
  [false, 5000, 'vehicle', false],
] as const)(
  'running %j, every %i ms, mode "%s": the camera glides along %j',
  (isRunning, realTimeDataIntervalMs, mode, isOnMarker) => {
    expect(isCameraOnMarker({isRunning, realTimeDataIntervalMs}, mode)).toBe(isOnMarker)
  },
)
