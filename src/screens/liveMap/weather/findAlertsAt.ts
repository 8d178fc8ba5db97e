import type {Coordinate} from '@/components/Map/map.types'
import {toAreas} from '@/components/WeatherAlert/toAreas'
import type {WeatherAlertRecord} from '@/state/weatherAlerts/weatherAlert'

/** The pressed alert, then the others in force at the same place. Where an alert has a hole the map is painted
 * too, so whoever presses there means it as well. */
export const findAlertsAt = (
  place: Coordinate,
  pressed: WeatherAlertRecord,
  alerts: readonly WeatherAlertRecord[],
): WeatherAlertRecord[] => [
  pressed,
  ...alerts.filter(
    alert =>
      alert._id !== pressed._id && toAreas(alert).some(({outline}) => isInside(place, outline)),
  ),
]

/** A line from the place to the east crosses the border an odd number of times. */
function isInside({latitude, longitude}: Coordinate, outline: readonly Coordinate[]) {
  const crossed = outline.filter((corner, index) => {
    const next = outline[(index + 1) % outline.length]!
    if (corner.latitude > latitude === next.latitude > latitude) return false
    const part = (latitude - corner.latitude) / (next.latitude - corner.latitude)
    return longitude < corner.longitude + part * (next.longitude - corner.longitude)
  })
  return crossed.length % 2 === 1
}
