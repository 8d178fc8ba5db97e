import {isIOS} from '@/platform/device/operatingSystem'

import {
  LARGEST_TRIP_MARKER_SIZE,
  VEHICLES_MAP_BUTTON_PADDING,
  VEHICLES_MAP_BUTTON_WIDTH,
} from '../map/sizes'
import {PIN_RISE, PIN_WIDTH} from '../markers/markerLayout'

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

// Around what is fitted into the map.

/** Keeps the markers of a trip clear of the edges and buttons. */
export const TRIP_EDGE_PADDING = {
  top: HALF_A_MARKER,
  bottom: HALF_A_MARKER,
  left: TRIP_SIDE_PADDING,
  right: TRIP_SIDE_PADDING,
}

/** Room for the buttons at the sides, for markers at the edges, and for the pin that rises over the selected
 * vehicle. */
export const VEHICLES_EDGE_PADDING = {
  top: PIN_RISE + PIN_WIDTH / 2 + 5,
  left: 91,
  bottom: 30,
  right: 91,
}

/** The marker of the phone's position has a button for directions below it. */
export const PHONE_EDGE_PADDING = {...VEHICLES_EDGE_PADDING, bottom: 65}
