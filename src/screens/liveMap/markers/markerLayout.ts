import {
  CIRCLE_MARKER_BORDER_WIDTH,
  CIRCLE_MARKER_DEFAULT_SIZE,
} from '@/components/CircleMarker/size'

import {ACTIVE_MARKER_AVATAR_BORDER_WIDTH, ACTIVE_MARKER_AVATAR_SIZE} from '../map/sizes'

// In points.

/** The scale of the picture while the vehicle is not active. */
export const RESTING_AVATAR_SCALE = 0.75
export const RESTING_AVATAR_SIZE = ACTIVE_MARKER_AVATAR_SIZE * RESTING_AVATAR_SCALE
export const RESTING_BORDER_WIDTH = ACTIVE_MARKER_AVATAR_BORDER_WIDTH * RESTING_AVATAR_SCALE
export const RESTING_SIZE = RESTING_AVATAR_SIZE + 2 * RESTING_BORDER_WIDTH

export const PIN_WIDTH = ACTIVE_MARKER_AVATAR_SIZE + 2 * ACTIVE_MARKER_AVATAR_BORDER_WIDTH
const PIN_HEIGHT = (PIN_WIDTH * 79) / 68
export const STATUS_SIZE = CIRCLE_MARKER_DEFAULT_SIZE + 2 * CIRCLE_MARKER_BORDER_WIDTH
const GAP = 5

/** The distance from the vehicle's position, where the status marker is, to the middle of the pin's head. */
export const PIN_RISE = STATUS_SIZE / 2 + GAP + PIN_HEIGHT - PIN_WIDTH / 2

/** Phones clip what leaves the box of a marker: the ring around the status marker, and the pin while it swings.
 * On Android, content laid out beyond the right or bottom edge would move the marker, even if it is drawn
 * elsewhere. */
const RING_ROOM = STATUS_SIZE
export const SWING_ROOM = 6

export const RESTING_BOX = {width: PIN_WIDTH, height: RESTING_SIZE}

export const ACTIVE_BOX = {
  width: PIN_WIDTH + 2 * SWING_ROOM,
  height: SWING_ROOM + PIN_WIDTH / 2 + PIN_RISE + RING_ROOM,
}
/** The vehicle's position in the box. */
export const ACTIVE_PLACE = {x: ACTIVE_BOX.width / 2, y: ACTIVE_BOX.height - RING_ROOM}
export const ACTIVE_ANCHOR = {x: 0.5, y: ACTIVE_PLACE.y / ACTIVE_BOX.height}
