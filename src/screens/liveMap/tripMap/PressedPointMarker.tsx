import {useEffect, useRef} from 'react'

import {CircleMarker} from '@/components/CircleMarker/CircleMarker'
import {degreesToDirection} from '@/components/Map/degreesToDirection'
import type {MarkerHandle} from '@/components/Map/map.types'
import {CalloutDetail} from '@/components/MapViewCallout/CalloutDetail'
import {TripEventMapViewCallout} from '@/components/MapViewCallout/TripEventMapViewCallout'
import {formatDate} from '@/platform/dates/dates'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import {formatSpeed} from '@/state/preferredUnits/formatFigures'
import type {PreferredUnits} from '@/state/preferredUnits/preferredUnits'
import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'

import {CENTRE_DURATION, useCentre} from '../camera/views'
import {useMapTrip, useMapVehicleId} from '../selection'
import type {PointOnRoute} from './routeHit'

/** A new record for each press. */
export type PressedPoint = PointOnRoute

/** A marker on the route with the vehicle's speed and direction at that point. */
export function PressedPointMarker({point}: {point: PressedPoint}) {
  const {heading, latitude, longitude, timestamp} = point
  const units = usePreferredUnits()
  const vehicleId = useMapVehicleId()
  const utcOffset = useMapTrip()?.start.utcOffset
  const marker = useRef<MarkerHandle>(null)
  const centre = useLatestCallback(useCentre())
  useEffect(() => {
    centre(point)
    const opening = setTimeout(() => marker.current?.showCallout(), CENTRE_DURATION)
    return () => clearTimeout(opening)
  }, [point, centre])
  return (
    <CircleMarker ref={marker} accessibilityLabel="Trip Point" coordinate={{latitude, longitude}}>
      <TripEventMapViewCallout
        cacheKey={`polylineMarker-${vehicleId}`}
        heading={heading}
        latitude={latitude}
        longitude={longitude}
        timestamp={timestamp && formatDate(timestamp, 'timeWithSeconds', utcOffset)}
        title="Trip Point"
      >
        {Object.entries(formatPoint(point, units)).map(
          ([label, text]) =>
            text && (
              <CalloutDetail key={label} label={`${label}:`} style={{marginBottom: 2}}>
                {text}
              </CalloutDetail>
            ),
        )}
      </TripEventMapViewCallout>
    </CircleMarker>
  )
}

export function formatPoint(
  {actualSpeed, heading, postedSpeed}: PointOnRoute,
  units: PreferredUnits,
): Record<string, string | undefined> {
  const formatSpeedLimit = (mph: number | undefined) =>
    mph === undefined ? undefined : formatSpeed(mph, units, 'MPH')
  return {
    'Vehicle Speed': formatSpeedLimit(actualSpeed),
    'Posted Speed': postedSpeed === 0 ? 'Unavailable' : formatSpeedLimit(postedSpeed),
    Direction: heading === undefined ? undefined : degreesToDirection(heading),
  }
}
