import type {PreferredRouteOption} from '@/state/map/actions'
import type {TripSummary} from '@/state/trips/trip'

import {useMapTrip} from '../selection'
import {useColouring} from '../trips/useTripRequest'

const partOf = {bands: 'bands', speedLimit: 'speedLimits'} as const

/** What the colours of the route on the map tell. It keeps the old ones until the service has answered with those
 * that the user has chosen since. */
export function useDrawnColouring() {
  const summary = useMapTrip()?.summary
  const colouring = findDrawnColouring(summary, useColouring())
  return {colouring, segments: summary?.[partOf[colouring]]}
}

export function findDrawnColouring(
  summary: Pick<TripSummary, 'bands' | 'speedLimits'> | undefined,
  chosen: PreferredRouteOption,
): PreferredRouteOption {
  const other = chosen === 'bands' ? 'speedLimit' : 'bands'
  const isOtherDrawn = !summary?.[partOf[chosen]]?.length && summary?.[partOf[other]]?.length
  return isOtherDrawn ? other : chosen
}
