import {useMemo} from 'react'
import {useSelector} from 'react-redux'

import {Circle} from '@/components/Map/Circle'
import {normalizeCoordinate} from '@/components/Map/normalizeCoordinate'
import {Polygon} from '@/components/Map/Polygon'
import type {GeoZone} from '@/state/fences/fence'
import {getGeoZonesListBySelectedVehicleId} from '@/state/geoZones/selectors'
import type {RootState} from '@/state/rootReducer'
import {useTheme} from '@/themes/useTheme'

type ShapeType = NonNullable<GeoZone['shape']>['type']

/** The zones of a vehicle that are switched on. */
export function GeoZoneMapElements({vehicleId}: {vehicleId: string}) {
  const zones = useSelector((state: RootState) =>
    getGeoZonesListBySelectedVehicleId(state, {vehicleId}),
  )
  const drawAll = (type: ShapeType) =>
    zones.map(
      ({_id, isActive, shape}) =>
        isActive === true && shape?.type === type && <Zone key={_id} shape={shape} />,
    )
  return [drawAll('POLYGON'), drawAll('CIRCLE')]
}

function Zone({shape}: {shape: NonNullable<GeoZone['shape']>}) {
  const blue = useTheme()['generic/blue']
  const colors = {strokeColor: blue, fillColor: `${blue}33`}
  const outline = useMemo(() => (shape.type === 'POLYGON' ? toOutline(shape.loc) : []), [shape])
  return shape.type === 'POLYGON' ? (
    <Polygon coordinates={outline} {...colors} />
  ) : (
    <Circle center={normalizeCoordinate(shape.loc.coordinates)} radius={shape.radius} {...colors} />
  )
}

const toOutline = ({coordinates}: {coordinates: readonly [number, number][]}) =>
  coordinates
    .slice(0, -1)
    .map(([longitude, latitude]) => normalizeCoordinate([latitude, longitude]))
