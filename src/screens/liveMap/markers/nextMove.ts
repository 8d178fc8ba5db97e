import type {Coordinate} from '@/components/Map/map.types'
import {
  REALTIME_OBD_UPDATE_INTERVAL_MS_5_SECOND_CONFIGURATION,
  REALTIME_OBD_UPDATE_INTERVAL_MS_15_SECOND_CONFIGURATION,
} from '@/state/vehicles/vehicle'

import type {CurrentVehicle} from '../cards/currentVehicle'
import {
  ACTIVE_MARKER_MOVEMENT_DESCRIPTOR_REASONS,
  type ActiveMarkerMovementDescriptor,
  type ActiveMarkerMovementReason,
  isGlide,
  type LocationSnapshot,
} from '../map/activeMarkerMovement'
import {metresBetween} from './metresBetween'

/** In milliseconds: after a longer gap, a position is missing in between. */
export const LONGEST_REGULAR_GAP = REALTIME_OBD_UPDATE_INTERVAL_MS_5_SECOND_CONFIGURATION * 1.2
/** In metres. Over a longer distance, the marker would race across the map. */
const LONGEST_GLIDE = 200

interface Situation {
  vehicle: CurrentVehicle
  /** The previous data of the current vehicle; null at the first call. */
  before: CurrentVehicle | null
  /** The drawn position of the marker, perhaps between two reports. */
  marker: Coordinate
  /** The reports before the first call. */
  initial: {latest: LocationSnapshot; secondLast: LocationSnapshot}
}

interface ActiveMarkerMove {
  movement: ActiveMarkerMovementDescriptor
  /** Where the marker jumps to first; null if it starts from its drawn position. */
  start: Coordinate | null
  /** Where the marker glides to; null if it is already there. */
  destination: Coordinate | null
}

// Functions used in animations have to be defined before those that call them.

const isToMissedFix = (reason: ActiveMarkerMovementReason) => {
  'worklet'
  const reasons = ACTIVE_MARKER_MOVEMENT_DESCRIPTOR_REASONS
  return (
    reason === reasons.TO_SECOND_LAST_IMMEDIATE_AND_FURTHER_IMMEDIATE_5_SECONDS_CONFIG ||
    reason === reasons.TO_SECOND_LAST_IMMEDIATE_AND_FURTHER_ANIMATED_5_SECONDS_CONFIG
  )
}

/** In milliseconds. NaN if a time is missing, which never counts as short. The earlier one may be dated ahead. */
const timeBetween = (earlier: LocationSnapshot, later: LocationSnapshot) => {
  'worklet'
  return Math.abs(
    Date.parse(later.locationLastUpdated ?? '') - Date.parse(earlier.locationLastUpdated ?? ''),
  )
}

function reasonToMove(
  {id, isRunning, realTimeDataIntervalMs, secondLast}: CurrentVehicle,
  latest: LocationSnapshot,
  before: CurrentVehicle | null,
): ActiveMarkerMovementReason {
  'worklet'
  const reasons = ACTIVE_MARKER_MOVEMENT_DESCRIPTOR_REASONS
  if (before && before.id !== id) return reasons.VEHICLE_SWITCHED
  if (realTimeDataIntervalMs === REALTIME_OBD_UPDATE_INTERVAL_MS_15_SECOND_CONFIGURATION)
    return reasons.REGULAR_UPDATE_15_SECONDS_CONFIG
  if (!isRunning) return reasons.PARKED_IMMEDIATE_5_SECONDS_CONFIG

  const known = before?.latest
  if (known && timeBetween(known, latest) <= LONGEST_REGULAR_GAP)
    return reasons.REGULAR_UPDATE_ANIMATED_5_SECONDS_CONFIG

  const isFar = !secondLast || metresBetween(secondLast, latest) > LONGEST_GLIDE
  const isMissed =
    secondLast &&
    (known?.latitude !== secondLast.latitude || known.longitude !== secondLast.longitude)
  if (isMissed)
    return isFar
      ? reasons.TO_SECOND_LAST_IMMEDIATE_AND_FURTHER_IMMEDIATE_5_SECONDS_CONFIG
      : reasons.TO_SECOND_LAST_IMMEDIATE_AND_FURTHER_ANIMATED_5_SECONDS_CONFIG
  return isFar
    ? reasons.FALLBACK_DISTANCE_BASED_IMMEDIATE_5_SECONDS_CONFIG
    : reasons.FALLBACK_DISTANCE_BASED_ANIMATED_5_SECONDS_CONFIG
}

/** How the active marker gets to its vehicle's current position; null if that is unknown. */
export function nextMove({before, initial, marker, vehicle}: Situation): ActiveMarkerMove | null {
  'worklet'
  const {latest, secondLast} = vehicle
  if (!latest) return null
  const reason = reasonToMove(vehicle, latest, before)
  const missed = isToMissedFix(reason) ? secondLast : null
  const from = {...(before ? before.latest : initial.latest), ...marker}
  return {
    movement: {
      reason,
      locationSnapshots: missed ? [from, missed, latest] : [from, latest],
      contextualPastLocationSnapshot: before ? before.secondLast : initial.secondLast,
      secondLastLocationSnapshot: secondLast,
    },
    ...(isGlide(reason)
      ? {start: missed, destination: latest}
      : {start: latest, destination: null}),
  }
}
