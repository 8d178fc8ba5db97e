import type {Coordinate} from '@/components/Map/map.types'

/** A point that a vehicle reported. */
export interface LocationSnapshot extends Coordinate {
  /** Miles per hour. */
  speed?: number
  heading?: number
  locationLastUpdated?: string
}

/** Why the active marker moved, and whether it jumped ("immediate") or glides ("animated"). */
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

/** Whether the marker is on its way for a while, and not there at once. */
export const isGlide = (reason: ActiveMarkerMovementReason | null) => {
  'worklet'
  const reasons = ACTIVE_MARKER_MOVEMENT_DESCRIPTOR_REASONS
  return (
    reason === reasons.REGULAR_UPDATE_ANIMATED_5_SECONDS_CONFIG ||
    reason === reasons.TO_SECOND_LAST_IMMEDIATE_AND_FURTHER_ANIMATED_5_SECONDS_CONFIG ||
    reason === reasons.FALLBACK_DISTANCE_BASED_ANIMATED_5_SECONDS_CONFIG
  )
}

/** One move of the active marker. It is written before the marker moves, and anew for each move: two
 * moves are told apart by the identity of their records. */
export interface ActiveMarkerMovementDescriptor {
  /** Null before the first move. */
  reason: ActiveMarkerMovementReason | null
  /** Where the marker was drawn, then a point that was missed if it goes there first, then the new one. */
  locationSnapshots: readonly LocationSnapshot[]
  /** What was reported before the first of these points. */
  contextualPastLocationSnapshot: LocationSnapshot | null
  /** What was reported before the last of these points. */
  secondLastLocationSnapshot: LocationSnapshot | null
}
