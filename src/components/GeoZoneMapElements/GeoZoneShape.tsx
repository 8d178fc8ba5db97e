import {useMemo} from 'react'

import {Circle} from '@/components/Map/Circle'
import {toOutline} from '@/components/Map/geoJson'
import {Polygon} from '@/components/Map/Polygon'
import {centerOf, type GeoZone, type Polygon as PolygonShape} from '@/state/fences/fence'
import {useTheme} from '@/themes/useTheme'

/** The outline of a geo-zone on the map. */
export function GeoZoneShape({shape}: {shape: NonNullable<GeoZone['shape']>}) {
  const blue = useTheme()['generic/blue']
  const colors = {strokeColor: blue, fillColor: `${blue}33`}
  const outline = useMemo(() => (shape.type === 'POLYGON' ? outlineOf(shape) : []), [shape])
  return shape.type === 'POLYGON' ? (
    <Polygon coordinates={outline} {...colors} />
  ) : (
    <Circle center={centerOf(shape)} radius={shape.radius} {...colors} />
  )
}

export const outlineOf = ({loc}: PolygonShape) => toOutline(loc.coordinates)
