import {isIOS} from '@/platform/device/operatingSystem'

import {
  LARGEST_TRIP_MARKER_SIZE,
  VEHICLES_MAP_BUTTON_PADDING,
  VEHICLES_MAP_BUTTON_WIDTH,
} from '../map/sizes'

/** In the open ocean: used for vehicles without a position. */
export const DEFAULT_VEHICLE_COORDINATE = {latitude: -37.579413, longitude: -139.394531}

/** The camera's settings while it follows a vehicle. */
export const DEFAULT_VEHICLE_CAMERA = {
  center: DEFAULT_VEHICLE_COORDINATE,
  pitch: 0,
  heading: 0,
  altitude: 0,
  // At an integer zoom, Android's map blurs newly loaded tiles.
  zoom: isIOS() ? 16 : 15.9999,
}

export const DEFAULT_MAX_ZOOM = 20
/** While phone and vehicle are shown together: if they are close, the map would otherwise show only a few
 * metres. */
export const DEVICE_LOCATION_MAX_ZOOM = 16

const BESIDE_BUTTONS = VEHICLES_MAP_BUTTON_PADDING + VEHICLES_MAP_BUTTON_WIDTH
const HALF_A_MARKER = LARGEST_TRIP_MARKER_SIZE / 2
const TRIP_SIDE_PADDING = BESIDE_BUTTONS + (isIOS() ? HALF_A_MARKER : 0)

/** Keeps the markers of a fitted trip clear of the edges and buttons. */
export const TRIP_EDGE_PADDING = {
  top: HALF_A_MARKER,
  bottom: HALF_A_MARKER,
  left: TRIP_SIDE_PADDING,
  right: TRIP_SIDE_PADDING,
}
