import type {PreferredRouteOption} from '@/state/map/actions'
import type {TripSummary} from '@/state/trips/trip'

import {useMapTrip} from '../selection'
import {useColouring} from '../trips/useTripRequest'

const partOf = {bands: 'bands', speedLimit: 'speedLimits'} as const

/** What the colours of the drawn route mean. Keeps the old meaning until the service has sent the colours that
 * the user has chosen. */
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
