import type {PreferredRouteOption} from '@/state/map/actions'
import type {TripSegment, TripSummary} from '@/state/trips/trip'

import {findDrawnColouring} from './useDrawnColouring'

const colours: TripSegment[] = [{key: 'slow', color: '#81b81a', paths: [[]]}]
type Drawn = Pick<TripSummary, 'bands' | 'speedLimits'>

test.each<[PreferredRouteOption, Drawn, PreferredRouteOption]>([
  ['speedLimit', {bands: colours}, 'bands'],
  ['bands', {speedLimits: colours}, 'speedLimit'],
  ['speedLimit', {speedLimits: colours}, 'speedLimit'],
  // The service has no colours for this trip.
  ['speedLimit', {bands: []}, 'speedLimit'],
])('with %s chosen, a route with %j is drawn in the colours of %s', (chosen, summary, drawn) => {
  expect(findDrawnColouring(summary, chosen)).toBe(drawn)
})
