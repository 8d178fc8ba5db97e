import {REALTIME_OBD_UPDATE_INTERVAL_MS_15_SECOND_CONFIGURATION} from '@/state/vehicles/vehicle'
import type {VehicleDocument} from '@/state/vehicles/vehicleDocument'

import {type ActiveMarkerMovementDescriptor, isGlide} from '../map/activeMarkerMovement'

// The marker of a vehicle that reports every 5 seconds glides to each new position and draws a line behind it.
// The trip's own line has to end where that line begins, and must not run ahead of the marker.

/** Where the trip's line ends when the map is about to show the vehicle; undefined for the whole trip. */
export function findSummaryEnd({stats}: VehicleDocument): string | undefined {
  const interval = stats?.deviceInformation?.realTimeDataIntervalMs
  const jumps = interval === REALTIME_OBD_UPDATE_INTERVAL_MS_15_SECOND_CONFIGURATION
  if (!stats?.isRunning || jumps) return undefined
  return stats.locationHistory?.value?.[0]?.properties.timestamp
}

/** Where the trip's line ends during a movement of the marker; undefined for the whole trip. */
export function findSummaryEndOfMove({reason, locationSnapshots}: ActiveMarkerMovementDescriptor) {
  // A glide connects the last two positions.
  return isGlide(reason) ? locationSnapshots.at(-2)?.locationLastUpdated : undefined
}
