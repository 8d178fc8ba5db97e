import {useEffect, useMemo, useRef, useState} from 'react'
import {StyleSheet} from 'react-native'

import {CircleMarker} from '@/components/CircleMarker/CircleMarker'
import {GeoZoneMapElements} from '@/components/GeoZoneMapElements/GeoZoneMapElements'
import {boundingCorners} from '@/components/Map/boundingCorners'
import {MapView} from '@/components/Map/MapView'
import type {EdgePadding, MapHandle} from '@/components/Map/map.types'
import {normalizeCoordinate} from '@/components/Map/normalizeCoordinate'
import {Polyline} from '@/components/Map/Polyline'
import type {TripSummary} from '@/state/trips/trip'
import {useTheme} from '@/themes/useTheme'

import {SampleMarker} from './SampleMarker'
import type {Sample} from './samples'

const EDGE_PADDING = {top: 60, right: 40, bottom: 60, left: 40}
const LINE_WIDTH = 6

interface ImpactMapProps {
  vehicleId: string
  samples: readonly Sample[]
  /** The way that the vehicle was on. */
  trip: TripSummary | undefined
  /** Where something lies over the map. */
  padding: EdgePadding | undefined
}

export function ImpactMap({padding, samples, trip, vehicleId}: ImpactMapProps) {
  const theme = useTheme()
  const {map, onMapReady} = useFit(samples)
  const path = useMemo(() => samples.map(({coordinate}) => coordinate), [samples])
  const route = useMemo(() => trip?.route?.map(normalizeCoordinate), [trip?.route])
  return (
    <MapView ref={map} onMapReady={onMapReady} mapPadding={padding} style={StyleSheet.absoluteFill}>
      {route && (
        <Polyline
          coordinates={route}
          strokeColor={theme['generic/blue']}
          strokeWidth={LINE_WIDTH}
        />
      )}
      {path.length > 0 && (
        <Polyline
          coordinates={path}
          strokeColor={theme['marker/impact-proximity']}
          strokeWidth={LINE_WIDTH}
          zIndex={2}
        />
      )}
      {trip?.startCoordinate && (
        <CircleMarker
          accessibilityLabel="Trip Start"
          coordinate={trip.startCoordinate}
          style={{backgroundColor: theme['generic/green']}}
        />
      )}
      {trip?.endCoordinate && (
        <CircleMarker
          accessibilityLabel="Trip End"
          coordinate={trip.endCoordinate}
          style={{backgroundColor: theme['generic/red']}}
        />
      )}
      {samples.map((sample, index) => (
        <SampleMarker
          key={sample.title}
          sample={sample}
          cacheKey={`impactCoordinates-${index}-${vehicleId}`}
          map={map}
        />
      ))}
      <GeoZoneMapElements vehicleId={vehicleId} />
    </MapView>
  )
}

/** Shows all samples as soon as both they and the map are there. */
function useFit(samples: readonly Sample[]) {
  const map = useRef<MapHandle>(null)
  const [isReady, setIsReady] = useState(false)
  useEffect(() => {
    const corners = boundingCorners(samples.map(({coordinate}) => coordinate))
    if (isReady && corners.length > 0) {
      map.current?.fitToCoordinates(corners, {edgePadding: EDGE_PADDING})
    }
  }, [isReady, samples])
  return {map, onMapReady: () => setIsReady(true)}
}
