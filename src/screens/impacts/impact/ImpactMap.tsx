import {useMemo} from 'react'
import {StyleSheet} from 'react-native'

import {CircleMarker} from '@/components/CircleMarker/CircleMarker'
import {GeoZoneMapElements} from '@/components/GeoZoneMapElements/GeoZoneMapElements'
import {MapView} from '@/components/Map/MapView'
import type {EdgePadding} from '@/components/Map/map.types'
import {Polyline} from '@/components/Map/Polyline'
import {useFollowingCamera} from '@/components/Map/useFollowingCamera'
import type {TripSummary} from '@/state/trips/trip'
import {useTheme} from '@/themes/useTheme'

import {SampleMarker} from './SampleMarker'
import type {Sample} from './samples'

const EDGE_PADDING = {top: 60, right: 40, bottom: 60, left: 40}
const LINE_WIDTH = 6

interface ImpactMapProps {
  vehicleId: string
  samples: readonly Sample[]
  /** The trip on which the impact happened. */
  trip: TripSummary | undefined
  /** The edges of the map that are covered. */
  padding: EdgePadding | undefined
}

export function ImpactMap({padding, samples, trip, vehicleId}: ImpactMapProps) {
  const theme = useTheme()
  const path = useMemo(() => samples.map(({coordinate}) => coordinate), [samples])
  const {mapProps} = useFollowingCamera(path, {edgePadding: EDGE_PADDING, mapPadding: padding})
  return (
    <MapView {...mapProps} style={StyleSheet.absoluteFill}>
      {trip?.route && (
        <Polyline
          coordinates={trip.route}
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
          map={mapProps.ref}
        />
      ))}
      <GeoZoneMapElements vehicleId={vehicleId} />
    </MapView>
  )
}
