import type {Coordinate, EdgePadding, MapCamera} from '@/components/Map/map.types'
import {REALTIME_OBD_UPDATE_INTERVAL_MS_5_SECOND_CONFIGURATION} from '@/state/vehicles/vehicle'

import type {CurrentVehicle} from '../cards/currentVehicle'
import {
  ACTIVE_MARKER_MOVEMENT_DESCRIPTOR_REASONS,
  type ActiveMarkerMovementDescriptor,
} from '../map/activeMarkerMovement'
import {
  DEFAULT_VEHICLE_CAMERA,
  PHONE_EDGE_PADDING,
  TRIP_EDGE_PADDING,
  VEHICLES_EDGE_PADDING,
} from './cameraSettings'

/** What the camera can follow. */
export type CameraTarget = 'trip' | 'vehicles' | 'vehicle'

/** Who moves the live map's camera. */
export type CameraState =
  /** The user. Also while the phone or another place is shown: the camera has gone there once, and follows
   * nothing. */
  | {
      state: 'free'
      target: null
      /** Whether a hint may explain how to get back to what the camera has just followed. */
      hasHint: boolean
    }
  /** The camera goes to its target once the sheets rest. Until then, gestures do not free the camera. */
  | {state: 'waiting'; target: CameraTarget}
  | {state: 'following'; target: CameraTarget}

export const FREE: CameraState = {state: 'free', target: null, hasHint: true}
export const FOLLOWS_VEHICLE: CameraState = {state: 'following', target: 'vehicle'}

export interface View {
  target: CameraTarget
  /** Where the target is, or the corners around it; empty if nobody knows. */
  places: readonly Coordinate[]
}

/** What may concern the camera. */
export type CameraEvent =
  /** The user has begun to move the map. */
  | {name: 'mapDragged'}
  | {name: 'viewWanted'; view: View}
  /** The target has moved, or the map has made room for it. */
  | {name: 'viewChanged'; view: View}
  /** Something is shown once, and not followed. */
  | {name: 'placeWanted'; hasHint: boolean; move?: MapMove | undefined}
  /** The map accepts that the phone is shown beside the vehicle. */
  | {name: 'phoneShown'; places: readonly Coordinate[]}
  /** A sheet has something to show, or the user has come back to it after a while. */
  | {name: 'sheetOpened' | 'userReturned'; target: CameraTarget}
  | {
      name: 'sheetRested'
      /** Whether it has just moved, or come to the front. */
      hasArrived: boolean
      /** Whether the visible part of the map has got another shape. */
      hasNewShape: boolean
      hasNewWindow: boolean
      isVehicleLocated: boolean
      /** In milliseconds: how long the map takes to apply the sheet's padding. */
      paddingDelay: number
    }
  /** Its position is still unknown. Any other vehicle makes the marker move. */
  | {name: 'unlocatedVehicleChosen'}
  | {name: 'vehicleLocated'}
  | {name: 'markerMoved'; movement: ActiveMarkerMovementDescriptor}
  /** On Android, which does not keep the middle of the map by itself. */
  | {name: 'paddingChanged'; marker: Coordinate}

/** What the map has to do. */
export type MapMove =
  | {kind: 'jump'; camera: Partial<MapCamera>}
  | {kind: 'glide'; camera: Partial<MapCamera>; duration?: number}
  | {kind: 'fit'; places: readonly Coordinate[]; edgePadding: EdgePadding; isAnimated?: boolean}
  | {kind: 'applyPadding'}
  /** Look where the target is after the delay, and report that its view has changed. */
  | {kind: 'aim'; target: CameraTarget; delay: number}

type Step = readonly [next: CameraState, move?: MapMove]

// Functions used in animations have to be defined before those that call them.

/** Every camera that looks at a vehicle, with its zoom. */
export const onVehicle = (center: Coordinate): MapCamera => {
  'worklet'
  return {...DEFAULT_VEHICLE_CAMERA, center}
}

/** The camera that glides along with the marker, set in every frame. Null if the user and `nextCamera` move the
 * map. */
export function glidingCamera(
  {target}: CameraState,
  vehicle: Pick<CurrentVehicle, 'isRunning' | 'realTimeDataIntervalMs'> | null,
  marker: Coordinate,
): MapCamera | null {
  'worklet'
  const isGliding =
    target === 'vehicle' &&
    vehicle?.isRunning === true &&
    vehicle.realTimeDataIntervalMs === REALTIME_OBD_UPDATE_INTERVAL_MS_5_SECOND_CONFIGURATION
  return isGliding ? onVehicle(marker) : null
}

const follow = (camera: CameraState, {places, target}: View): Step => {
  'worklet'
  const [place] = places
  if (!place) return [camera]
  const next: CameraState = {state: 'following', target}
  if (target === 'vehicle') return [next, {kind: 'glide', camera: onVehicle(place)}]
  const edgePadding = target === 'trip' ? TRIP_EDGE_PADDING : VEHICLES_EDGE_PADDING
  return [next, {kind: 'fit', places, edgePadding}]
}

const aim = (camera: CameraState, sheet: Extract<CameraEvent, {name: 'sheetRested'}>): Step => {
  'worklet'
  const {state, target} = camera
  if (state === 'free') return [camera]
  // A single vehicle stays in the middle of any shape. Around a trip, it is another one whenever a sheet has moved.
  const isReshaped = target === 'trip' ? sheet.hasArrived : sheet.hasNewShape
  const isCutOff = target !== 'vehicle' && (sheet.hasNewWindow || isReshaped)
  if (state !== 'waiting' && !isCutOff) return [camera]
  // The open sea, for a vehicle whose place nobody knows.
  if (target === 'vehicle' && !sheet.isVehicleLocated)
    return [camera, {kind: 'jump', camera: DEFAULT_VEHICLE_CAMERA}]
  return [camera, {kind: 'aim', target, delay: sheet.paddingDelay}]
}

const goAfterMarker = (
  camera: CameraState,
  {locationSnapshots, reason}: ActiveMarkerMovementDescriptor,
): Step => {
  'worklet'
  const {PARKED_IMMEDIATE_5_SECONDS_CONFIG, REGULAR_UPDATE_15_SECONDS_CONFIG, VEHICLE_SWITCHED} =
    ACTIVE_MARKER_MOVEMENT_DESCRIPTOR_REASONS
  const destination = locationSnapshots[locationSnapshots.length - 1]
  if (!destination) return [camera]
  const {latitude, longitude} = destination
  const onDestination = onVehicle({latitude, longitude})
  if (reason === VEHICLE_SWITCHED) return [FOLLOWS_VEHICLE, {kind: 'jump', camera: onDestination}]
  if (camera.target !== 'vehicle') return [camera]
  if (reason === REGULAR_UPDATE_15_SECONDS_CONFIG)
    return [camera, {kind: 'glide', camera: onDestination}]
  if (reason === PARKED_IMMEDIATE_5_SECONDS_CONFIG)
    return [camera, {kind: 'jump', camera: onDestination}]
  return [camera]
}

/** Decides everything that the live map's camera does, but for `glidingCamera`. */
export function nextCamera(camera: CameraState, event: CameraEvent): Step {
  'worklet'
  switch (event.name) {
    case 'mapDragged':
      return [camera.state === 'following' ? FREE : camera]
    case 'viewWanted':
      return follow(camera, event.view)
    case 'viewChanged':
      return event.view.target === camera.target ? follow(camera, event.view) : [camera]
    case 'placeWanted':
      return [{state: 'free', target: null, hasHint: event.hasHint}, event.move]
    case 'phoneShown':
      if (camera.state !== 'free') return [camera]
      return [camera, {kind: 'fit', places: event.places, edgePadding: PHONE_EDGE_PADDING}]
    case 'sheetOpened':
      return [{state: 'waiting', target: event.target}]
    case 'userReturned':
      return [camera.state === 'free' ? {state: 'waiting', target: event.target} : camera]
    case 'sheetRested':
      return aim(camera, event)
    case 'unlocatedVehicleChosen':
      return [FOLLOWS_VEHICLE]
    case 'vehicleLocated':
      // From now on its marker leads the camera, and the user can free it.
      return [camera.state === 'waiting' && camera.target === 'vehicle' ? FOLLOWS_VEHICLE : camera]
    case 'markerMoved':
      return goAfterMarker(camera, event.movement)
    case 'paddingChanged':
      if (camera.target !== 'vehicle') return [camera, {kind: 'applyPadding'}]
      return [camera, {kind: 'jump', camera: {center: event.marker}}]
  }
}
