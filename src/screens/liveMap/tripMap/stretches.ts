import type {Coordinate} from '@/components/Map/map.types'
import type {SpeedBand} from '@/state/speedBands/actions'
import {DEFAULT_SPEED_BAND_COLOR} from '@/state/trips/trip'

import {
  ACTIVE_MARKER_MOVEMENT_DESCRIPTOR_REASONS,
  type ActiveMarkerMovementDescriptor,
} from '../map/activeMarkerMovement'

// A trip in progress is drawn in three parts: the line from the service, a part that the service has not sent
// yet, and the line that grows behind the marker.

export interface Stretch {
  start: Coordinate
  end: Coordinate
  speed: number | undefined
}

/** The part before a glide, which the trip's own line lacks until the next answer. */
export function findMissingStretch(move: ActiveMarkerMovementDescriptor): Stretch | null {
  'worklet'
  const {contextualPastLocationSnapshot: before, locationSnapshots, reason} = move
  const {
    FALLBACK_DISTANCE_BASED_ANIMATED_5_SECONDS_CONFIG,
    REGULAR_UPDATE_ANIMATED_5_SECONDS_CONFIG,
  } = ACTIVE_MARKER_MOVEMENT_DESCRIPTOR_REASONS
  const isRegularGlide =
    reason === REGULAR_UPDATE_ANIMATED_5_SECONDS_CONFIG ||
    reason === FALLBACK_DISTANCE_BASED_ANIMATED_5_SECONDS_CONFIG
  const [end] = locationSnapshots
  return isRegularGlide && before && end ? {start: before, end, speed: before.speed} : null
}

/** The colour of the highest band that the speed has reached. An unknown speed (NaN) gets the colour of the
 * slowest band. */
export function findColorForSpeed(bands: readonly SpeedBand[] = [], speed = Number.NaN): string {
  'worklet'
  const [first] = bands
  if (!first || speed < first.speed) return DEFAULT_SPEED_BAND_COLOR
  let {color} = first
  for (const band of bands) {
    if (!(speed >= band.speed)) break
    color = band.color
  }
  return color
}
