import type {Coordinate} from '@/components/Map/map.types'

/** A position that a vehicle has reported. */
export interface LocationSnapshot extends Coordinate {
  /** Miles per hour. */
  speed?: number
  heading?: number
  locationLastUpdated?: string
}

/** Why the active marker has moved. "immediate" is a jump, "animated" a glide. */
export const ACTIVE_MARKER_MOVEMENT_DESCRIPTOR_REASONS = {
  VEHICLE_SWITCHED: 'vehicleSwitched',
  REGULAR_UPDATE_15_SECONDS_CONFIG: 'regularUpdate_15SecondsConfig',
  PARKED_IMMEDIATE_5_SECONDS_CONFIG: 'parkedImmediate_5SecondsConfig',
  REGULAR_UPDATE_ANIMATED_5_SECONDS_CONFIG: 'regularUpdateAnimated_5SecondsConfig',
  TO_SECOND_LAST_IMMEDIATE_AND_FURTHER_IMMEDIATE_5_SECONDS_CONFIG:
    'toSecondLastImmediateAndFurtherImmediate_5SecondsConfig',
  TO_SECOND_LAST_IMMEDIATE_AND_FURTHER_ANIMATED_5_SECONDS_CONFIG:
    'toSecondLastImmediateAndFurtherAnimated_5SecondsConfig',
  FALLBACK_DISTANCE_BASED_IMMEDIATE_5_SECONDS_CONFIG:
    'fallbackDistanceBasedImmediate_5SecondsConfig',
  FALLBACK_DISTANCE_BASED_ANIMATED_5_SECONDS_CONFIG: 'fallbackDistanceBasedAnimated_5SecondsConfig',
} as const
export type ActiveMarkerMovementReason =
  (typeof ACTIVE_MARKER_MOVEMENT_DESCRIPTOR_REASONS)[keyof typeof ACTIVE_MARKER_MOVEMENT_DESCRIPTOR_REASONS]

/** Whether the marker moves for a while instead of jumping. */
export const isGlide = (reason: ActiveMarkerMovementReason | null) => {
  'worklet'
  const reasons = ACTIVE_MARKER_MOVEMENT_DESCRIPTOR_REASONS
  return (
    reason === reasons.REGULAR_UPDATE_ANIMATED_5_SECONDS_CONFIG ||
    reason === reasons.TO_SECOND_LAST_IMMEDIATE_AND_FURTHER_ANIMATED_5_SECONDS_CONFIG ||
    reason === reasons.FALLBACK_DISTANCE_BASED_ANIMATED_5_SECONDS_CONFIG
  )
}

/** A movement of the active marker. Written before the marker moves, as a new record each time, because
 * movements are distinguished by identity. */
export interface ActiveMarkerMovementDescriptor {
  /** Null before the first move. */
  reason: ActiveMarkerMovementReason | null
  /** The marker's position, then a missed position if the marker goes there first, and then the new one. */
  locationSnapshots: readonly LocationSnapshot[]
  /** The report before the first of these positions. */
  contextualPastLocationSnapshot: LocationSnapshot | null
  /** The report before the last of these positions. */
  secondLastLocationSnapshot: LocationSnapshot | null
}
