import {Polyline} from '@/components/Map/Polyline'
import {Polylines} from '@/components/Map/Polylines'
import {ShapeGroup} from '@/components/Map/ShapeGroup'
import type {TripSummary} from '@/state/trips/trip'
import {useTheme} from '@/themes/useTheme'

import {EDGED_WIDTH, isHardToSeeOnDark, ROUTE_WIDTH, useEdgeColor} from './lineLook'

const BELOW_ROUTE = -1

/** The line of a trip, coloured by speed if possible. */
export function Route({bands = [], speedLimits = [], route = []}: TripSummary) {
  const blue = useTheme()['generic/blue']
  const edgeColor = useEdgeColor()
  const segments = [...bands, ...speedLimits]
  return (
    <ShapeGroup name="trip">
      {segments.length === 0 && route.length > 0 && (
        <Polyline coordinates={route} strokeColor={blue} strokeWidth={ROUTE_WIDTH} />
      )}
      {edgeColor &&
        segments.map(
          ({color, paths}, index) =>
            isHardToSeeOnDark(color) && (
              <Polylines
                key={index}
                paths={paths}
                strokeColor={edgeColor}
                strokeWidth={EDGED_WIDTH}
                zIndex={BELOW_ROUTE}
              />
            ),
        )}
      {segments.map(({color, paths}, index) => (
        <Polylines key={index} paths={paths} strokeColor={color} strokeWidth={ROUTE_WIDTH} />
      ))}
    </ShapeGroup>
  )
}
