import {REALTIME_OBD_UPDATE_INTERVAL_MS_15_SECOND_CONFIGURATION} from '@/state/vehicles/vehicle'
import type {VehicleDocument} from '@/state/vehicles/vehicleDocument'

import {
  type ActiveMarkerMovementDescriptor,
  ACTIVE_MARKER_MOVEMENT_DESCRIPTOR_REASONS as REASONS,
} from '../map/activeMarkerMovement'

// The marker of a vehicle that reports every 5 seconds glides to its new position and draws a line behind
// it. The trip's own line must end where that one begins, and not run ahead of the marker.

/** The end of the trip's line when the map is about to show the vehicle; undefined for the whole trip. */
export function findSummaryEnd({stats}: VehicleDocument): string | undefined {
  const interval = stats?.deviceInformation?.realTimeDataIntervalMs
  const jumps = interval === REALTIME_OBD_UPDATE_INTERVAL_MS_15_SECOND_CONFIGURATION
  if (!stats?.isRunning || jumps) return undefined
  return stats.locationHistory?.value?.[0]?.properties.timestamp
}

const glides = new Set<ActiveMarkerMovementDescriptor['reason']>([
  REASONS.REGULAR_UPDATE_ANIMATED_5_SECONDS_CONFIG,
  REASONS.TO_SECOND_LAST_IMMEDIATE_AND_FURTHER_ANIMATED_5_SECONDS_CONFIG,
  REASONS.FALLBACK_DISTANCE_BASED_ANIMATED_5_SECONDS_CONFIG,
])

/** The end of the trip's line while the marker makes a move; undefined for the whole trip. */
export function findSummaryEndOfMove({reason, locationSnapshots}: ActiveMarkerMovementDescriptor) {
  // A glide leads from the last point but one to the last.
  return glides.has(reason) ? locationSnapshots.at(-2)?.locationLastUpdated : undefined
}
