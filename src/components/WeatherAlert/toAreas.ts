import {toCoordinate, toOutline} from '@/components/Map/geoJson'
import type {Coordinate} from '@/components/Map/map.types'
import {middleOf} from '@/components/Map/middleOf'
import type {WeatherAlertRecord} from '@/state/weatherAlerts/weatherAlert'

interface AlertArea {
  /** Without its holes. */
  outline: readonly Coordinate[]
  centre: Coordinate | undefined
}

/** The areas of a weather alert. */
export function toAreas({
  center,
  geometry,
}: Pick<WeatherAlertRecord, 'center' | 'geometry'>): AlertArea[] {
  if (geometry.type === 'MultiPolygon') {
    return geometry.coordinates.map(([ring = []]) => {
      const outline = toOutline(ring)
      return {outline, centre: middleOf(outline)}
    })
  }
  const [ring = []] = geometry.coordinates
  return [{outline: toOutline(ring), centre: center && toCoordinate(center.coordinates)}]
}
