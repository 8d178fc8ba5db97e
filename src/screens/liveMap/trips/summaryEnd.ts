import {REALTIME_OBD_UPDATE_INTERVAL_MS_15_SECOND_CONFIGURATION} from '@/state/vehicles/vehicle'
import type {VehicleDocument} from '@/state/vehicles/vehicleDocument'

import {type ActiveMarkerMovementDescriptor, isGlide} from '../map/activeMarkerMovement'

// The marker of a vehicle that reports every 5 seconds glides to its new position and draws a line behind
// it. The trip's own line must end where that one begins, and not run ahead of the marker.

/** The end of the trip's line when the map is about to show the vehicle; undefined for the whole trip. */
export function findSummaryEnd({stats}: VehicleDocument): string | undefined {
  const interval = stats?.deviceInformation?.realTimeDataIntervalMs
  const jumps = interval === REALTIME_OBD_UPDATE_INTERVAL_MS_15_SECOND_CONFIGURATION
  if (!stats?.isRunning || jumps) return undefined
  return stats.locationHistory?.value?.[0]?.properties.timestamp
}

/** The end of the trip's line while the marker makes a move; undefined for the whole trip. */
export function findSummaryEndOfMove({reason, locationSnapshots}: ActiveMarkerMovementDescriptor) {
  // A glide leads from the last point but one to the last.
  return isGlide(reason) ? locationSnapshots.at(-2)?.locationLastUpdated : undefined
}
