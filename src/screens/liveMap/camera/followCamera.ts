import type {MapCamera} from '@/components/Map/map.types'
import {REALTIME_OBD_UPDATE_INTERVAL_MS_5_SECOND_CONFIGURATION} from '@/state/vehicles/vehicle'

import type {CurrentVehicle} from '../cards/currentVehicle'
import {
  ACTIVE_MARKER_MOVEMENT_DESCRIPTOR_REASONS,
  type ActiveMarkerMovementDescriptor,
} from '../map/activeMarkerMovement'
import {DEFAULT_VEHICLE_CAMERA} from './cameraSettings'
import type {CameraTarget} from './cameraState'

/** Whether the camera glides along with the marker. Only then an animation controls the camera; otherwise the
 * user and the buttons do. */
export function isCameraOnMarker(
  vehicle: Pick<CurrentVehicle, 'isRunning' | 'realTimeDataIntervalMs'> | null,
  target: CameraTarget | null,
) {
  'worklet'
  return (
    target === 'vehicle' &&
    vehicle !== null &&
    vehicle.isRunning &&
    vehicle.realTimeDataIntervalMs === REALTIME_OBD_UPDATE_INTERVAL_MS_5_SECOND_CONFIGURATION
  )
}

export interface CameraMove {
  camera: MapCamera
  isAnimated: boolean
}

/** How the camera follows a marker that has just moved; null if it stays or glides along. */
export function toCameraMove(
  {reason, locationSnapshots}: ActiveMarkerMovementDescriptor,
  target: CameraTarget | null,
): CameraMove | null {
  'worklet'
  const {PARKED_IMMEDIATE_5_SECONDS_CONFIG, REGULAR_UPDATE_15_SECONDS_CONFIG, VEHICLE_SWITCHED} =
    ACTIVE_MARKER_MOVEMENT_DESCRIPTOR_REASONS
  const destination = locationSnapshots[locationSnapshots.length - 1]
  const isFollowed =
    reason === VEHICLE_SWITCHED ||
    (target === 'vehicle' &&
      (reason === REGULAR_UPDATE_15_SECONDS_CONFIG || reason === PARKED_IMMEDIATE_5_SECONDS_CONFIG))
  if (!destination || !isFollowed) return null
  const {latitude, longitude} = destination
  return {
    camera: {...DEFAULT_VEHICLE_CAMERA, center: {latitude, longitude}},
    isAnimated: reason === REGULAR_UPDATE_15_SECONDS_CONFIG,
  }
}
