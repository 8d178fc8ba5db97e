import type {ActiveMarkerMovementReason} from '../map/activeMarkerMovement'
import {DEFAULT_VEHICLE_CAMERA} from './cameraSettings'
import {
  type CameraEvent,
  type CameraState,
  type CameraTarget,
  FOLLOWS_VEHICLE,
  FREE,
  glidingCamera,
  type MapMove,
  nextCamera,
} from './nextCamera'

const [from, to] = [
  {latitude: 1, longitude: 2},
  {latitude: 3, longitude: 4},
]
const onVehicle = {...DEFAULT_VEHICLE_CAMERA, center: to}
const following = (target: CameraTarget): CameraState => ({state: 'following', target})
const waiting = (target: CameraTarget): CameraState => ({state: 'waiting', target})

const found = (target: CameraTarget, ...places: (typeof from)[]): CameraEvent => ({
  name: 'viewChanged',
  view: {target, places},
})
const wanted = (target: CameraTarget, ...places: (typeof from)[]): CameraEvent => ({
  name: 'viewWanted',
  view: {target, places},
})
const moved = (reason: ActiveMarkerMovementReason): CameraEvent => ({
  name: 'markerMoved',
  movement: {
    reason,
    locationSnapshots: [from, to],
    contextualPastLocationSnapshot: null,
    secondLastLocationSnapshot: null,
  },
})
const rested = (how: Partial<Extract<CameraEvent, {name: 'sheetRested'}>> = {}): CameraEvent => ({
  name: 'sheetRested',
  hasArrived: false,
  hasNewShape: false,
  hasNewWindow: false,
  isVehicleLocated: true,
  paddingDelay: 275,
  ...how,
})
const arrived = rested({hasArrived: true})
const reshaped = rested({hasNewShape: true})
const resized = rested({hasNewWindow: true})
const AT_SEA = {isVehicleLocated: false}
const toSea: Partial<MapMove> = {kind: 'jump', camera: DEFAULT_VEHICLE_CAMERA}
const seldom = moved('regularUpdate_15SecondsConfig')
const padded: CameraEvent = {name: 'paddingChanged', marker: to}
const aim = (target: CameraTarget): MapMove => ({kind: 'aim', target, delay: 275})

const PHONE: CameraState = {state: 'free', target: null, hasHint: true}
const glides: Partial<MapMove> = {kind: 'glide', camera: onVehicle}
const jumps: Partial<MapMove> = {kind: 'jump', camera: onVehicle}
const centres: Partial<MapMove> = {kind: 'jump', camera: {center: to}}
const fits: Partial<MapMove> = {kind: 'fit', places: [from, to]}

type Row = [what: string, CameraState, CameraEvent, ...step: [CameraState, Partial<MapMove>?]]

const VEHICLE = FOLLOWS_VEHICLE
const VEHICLES = following('vehicles')
const TRIP = following('trip')

const rows: Row[] = [
  ['a drag', VEHICLE, {name: 'mapDragged'}, FREE],
  ['a drag while a sheet still moves', waiting('trip'), {name: 'mapDragged'}, waiting('trip')],

  ['a button for the vehicle', FREE, wanted('vehicle', to), VEHICLE, glides],
  ['a button for a vehicle that is nowhere', FREE, wanted('vehicle'), FREE],
  ['a button for all vehicles', VEHICLE, wanted('vehicles', from, to), VEHICLES, fits],
  ['a button for the phone', VEHICLE, {name: 'placeWanted', hasHint: true}, PHONE],
  ['the phone that was found', FREE, {name: 'phoneShown', places: [from, to]}, FREE, fits],
  ['a phone found too late', waiting('trip'), {name: 'phoneShown', places: [to]}, waiting('trip')],

  ['a trip grows', TRIP, found('trip', from, to), TRIP, fits],
  ['vehicles move that are not followed', TRIP, found('vehicles', from, to), TRIP],

  ['a sheet opens', FREE, {name: 'sheetOpened', target: 'trip'}, waiting('trip')],
  ['the opened sheet rests', waiting('trip'), rested(), waiting('trip'), aim('trip')],
  ['a sheet has moved below a trip', TRIP, arrived, TRIP, aim('trip')],
  ['a sheet has moved below all vehicles', VEHICLES, arrived, VEHICLES],
  ['a sheet leaves all vehicles another shape', VEHICLES, reshaped, VEHICLES, aim('vehicles')],
  ['a new window around all vehicles', VEHICLES, resized, VEHICLES, aim('vehicles')],
  ['a new window around the vehicle', VEHICLE, resized, VEHICLE],
  ['a new window around a free map', FREE, resized, FREE],

  ['back after a while', FREE, {name: 'userReturned', target: 'vehicle'}, waiting('vehicle')],
  ['back to a followed trip', TRIP, {name: 'userReturned', target: 'trip'}, TRIP],

  ['a car that was never seen', waiting('vehicle'), rested(AT_SEA), waiting('vehicle'), toSea],
  ['its first position', waiting('vehicle'), {name: 'vehicleLocated'}, VEHICLE],
  ['a first position while the map is free', FREE, {name: 'vehicleLocated'}, FREE],
  ['the card of a car that was never seen', FREE, {name: 'unlocatedVehicleChosen'}, VEHICLE],

  ['another card', FREE, moved('vehicleSwitched'), VEHICLE, jumps],
  ['a seldom report', VEHICLE, seldom, VEHICLE, glides],
  ['a seldom report while the map is free', FREE, seldom, FREE],
  ['a parked car', VEHICLE, moved('parkedImmediate_5SecondsConfig'), VEHICLE, jumps],
  ['a gliding car', VEHICLE, moved('regularUpdateAnimated_5SecondsConfig'), VEHICLE],

  ['another padding around the vehicle', VEHICLE, padded, VEHICLE, centres],
  ['another padding around a free map', FREE, padded, FREE, {kind: 'applyPadding'}],
]

test.each(rows.map(([what, ...row]) => ({what, row})))('$what', ({row}) => {
  const [camera, event, next, move] = row
  const [state, order] = nextCamera(camera, event)
  expect(state).toEqual(next)
  if (move) expect(order).toMatchObject(move)
  else expect(order).toBeUndefined()
})

test.each([
  [true, 5000, FOLLOWS_VEHICLE, true],
  [true, 5000, FREE, false],
  [true, 15_000, FOLLOWS_VEHICLE, false],
  [false, 5000, FOLLOWS_VEHICLE, false],
])(
  'running %j, every %i ms, %j: the camera glides along %j',
  (isRunning, interval, camera, isGliding) => {
    const vehicle = {isRunning, realTimeDataIntervalMs: interval}
    expect(glidingCamera(camera, vehicle, to)).toEqual(isGliding ? onVehicle : null)
  },
)
