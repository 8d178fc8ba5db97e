import {uniq} from 'es-toolkit'

import type {Coordinate} from '@/components/Map/map.types'
import {toAreas} from '@/components/WeatherAlert/toAreas'
import type {WeatherAlertRecord} from '@/state/weatherAlerts/weatherAlert'

/** The weather alerts at a place, the pressed one first: that is the topmost, or the one whose label was
 * pressed. Holes in areas count too, because the map is coloured there as well. */
export function findPressedWeatherAlerts(
  place: Coordinate,
  alerts: readonly WeatherAlertRecord[],
  labelled?: WeatherAlertRecord,
): WeatherAlertRecord[] {
  const there = alerts.filter(alert => toAreas(alert).some(({outline}) => isInside(place, outline)))
  const pressed = labelled ?? there.at(-1)
  return pressed ? uniq([pressed, ...there]) : []
}

/** The place is inside if a line from it to the east crosses the border an odd number of times. */
function isInside({latitude, longitude}: Coordinate, outline: readonly Coordinate[]) {
  const crossed = outline.filter((corner, index) => {
    const next = outline[(index + 1) % outline.length]!
    if (corner.latitude > latitude === next.latitude > latitude) return false
    const part = (latitude - corner.latitude) / (next.latitude - corner.latitude)
    return longitude < corner.longitude + part * (next.longitude - corner.longitude)
  })
  return crossed.length % 2 === 1
}
