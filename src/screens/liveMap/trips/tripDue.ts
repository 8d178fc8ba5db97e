import type {PreferredRouteOption} from '@/state/map/actions'

/** The values that decide whether a sheet has to fetch a trip. */
export interface TripNeed {
  isInUse: boolean
  vehicleId: string | undefined
  tripId: string | undefined
  /** Whether the selected trip is loaded with its route. */
  hasSummary: boolean
  colouring: PreferredRouteOption
  /** The settings behind the trip's colours; undefined until they are known. */
  coloursBy: unknown
  /** The user has closed the trip: no trip is selected automatically. */
  isUnselectedTripMode: boolean
  hasNoTrips: boolean
}

/** Whether to fetch the selected trip, or the latest one if none is selected. `before` is undefined when the
 * sheet has just opened. */
export function isTripDue(before: TripNeed | undefined, now: TripNeed): boolean {
  if (!now.isInUse || !now.vehicleId) return false
  if (now.vehicleId !== before?.vehicleId) return true
  const isFirstTrip = before.hasNoTrips && !now.hasNoTrips
  if (now.isUnselectedTripMode) return isFirstTrip
  if (!before.isInUse || isFirstTrip) return true
  // A trip that the sheet has selected itself is loaded already.
  if (before.isUnselectedTripMode) return !now.hasSummary
  if (now.tripId !== before.tripId) return before.tripId !== undefined || !now.hasSummary
  if (now.colouring !== before.colouring) return true
  // The colours come from the service and depend on settings that the user may have just changed.
  const areColoursOld = before.coloursBy !== undefined && now.coloursBy !== before.coloursBy
  return before.hasSummary && areColoursOld
}
