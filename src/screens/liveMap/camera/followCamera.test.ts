import type {ActiveMarkerMovementReason} from '../map/activeMarkerMovement'
import {DEFAULT_VEHICLE_CAMERA} from './cameraSettings'
import type {CameraTarget} from './cameraState'
import {isCameraOnMarker, toCameraMove} from './followCamera'

const from = {latitude: 1, longitude: 2}
const to = {latitude: 3, longitude: 4}

test.each<[ActiveMarkerMovementReason, CameraTarget | null, 'jumps' | 'glides' | 'stays']>([
  ['vehicleSwitched', 'vehicle', 'jumps'],
  ['vehicleSwitched', 'trip', 'jumps'],
  ['vehicleSwitched', null, 'jumps'],
  ['regularUpdate_15SecondsConfig', 'vehicle', 'glides'],
  ['regularUpdate_15SecondsConfig', null, 'stays'],
  ['parkedImmediate_5SecondsConfig', 'vehicle', 'jumps'],
  ['parkedImmediate_5SecondsConfig', 'vehicles', 'stays'],
  ['regularUpdateAnimated_5SecondsConfig', 'vehicle', 'stays'],
])('after "%s" a camera that follows "%s" %s', (reason, target, outcome) => {
  const move = toCameraMove(
    {
      reason,
      locationSnapshots: [from, to],
      contextualPastLocationSnapshot: null,
      secondLastLocationSnapshot: null,
    },
    target,
  )
  expect(move).toEqual(
    outcome === 'stays'
      ? null
      : {camera: {...DEFAULT_VEHICLE_CAMERA, center: to}, isAnimated: outcome === 'glides'},
  )
})

test.each([
  [true, 5000, 'vehicle', true],
  [true, 5000, null, false],
  [true, 15_000, 'vehicle', false],
  [false, 5000, 'vehicle', false],
] as const)(
  'running %j, every %i ms, target "%s": the camera glides along %j',
  (isRunning, realTimeDataIntervalMs, target, isOnMarker) => {
    expect(isCameraOnMarker({isRunning, realTimeDataIntervalMs}, target)).toBe(isOnMarker)
  },
)
