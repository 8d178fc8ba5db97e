import type {PreferredRouteOption} from '@/state/map/actions'

/** What decides whether a sheet needs a trip from the service. */
export interface TripNeed {
  isInUse: boolean
  vehicleId: string | undefined
  tripId: string | undefined
  /** The selected trip can be drawn. */
  hasSummary: boolean
  colouring: PreferredRouteOption
  /** What its colours are made by; undefined until it is known. */
  coloursBy: unknown
  /** The user has put the trip away: none is to be selected by itself. */
  isUnselectedTripMode: boolean
  hasNoTrips: boolean
}

/** Whether the selected trip is to be fetched, or the latest one when none is selected. Nothing came
 * before the sheet was opened. */
export function isTripDue(before: TripNeed | undefined, now: TripNeed): boolean {
  if (!now.isInUse || !now.vehicleId) return false
  if (now.vehicleId !== before?.vehicleId) return true
  const isFirstTrip = before.hasNoTrips && !now.hasNoTrips
  if (now.isUnselectedTripMode) return isFirstTrip
  if (!before.isInUse || isFirstTrip) return true
  // A trip that the sheet has selected itself comes with its summary.
  if (before.isUnselectedTripMode) return !now.hasSummary
  if (now.tripId !== before.tripId) return before.tripId !== undefined || !now.hasSummary
  if (now.colouring !== before.colouring) return true
  // The service answers with the colours, by the settings that the user may have changed just now.
  const areColoursOld = before.coloursBy !== undefined && now.coloursBy !== before.coloursBy
  return before.hasSummary && areColoursOld
}
