/*
 * Turns a press into the right view of the alerts at that place. One alert opens directly, while
 * several open an overlay that lists them all, the pressed one first.
 */
import {useStore} from 'react-redux'

import type {Coordinate} from '@/components/Map/map.types'
import {openWeatherAlert} from '@/components/WeatherAlert/openWeatherAlert'
import {WEATHER_ZOOM_LOD} from '@/components/WeatherAlert/zoomLevels'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import type {RootState} from '@/state/rootReducer'
import type {WeatherAlertRecord} from '@/state/weatherAlerts/weatherAlert'

import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'
import {findPressedWeatherAlerts} from './findPressedWeatherAlerts'

/** Handles presses on the map and on the labels of weather alerts. Returns whether there was an alert. */
export function useWeatherAlertPress() {
  // The alerts are read at the time of the press, so the hook does not render again when they
  // change.
  const {getState} = useStore<RootState>()
  const {animatedZoomLevel} = useVehiclesMapViewContext()
  return (place: Coordinate, labelled?: WeatherAlertRecord) => {
    // Below this zoom level even a press with a label finds nothing and returns false.
    if (animatedZoomLevel.get() < WEATHER_ZOOM_LOD.SHOW_ALERTS) return false
    const intersections = findPressedWeatherAlerts(
      place,
      getState().weatherAlerts.data ?? [],
      labelled,
    )
    // The overlay gets the whole array, not just `others`, so the pressed alert is included.
    const [alert, ...others] = intersections
    if (others.length > 0) {
      ThrottleNavigation.showOverlay(
        screen('WeatherAlertIntersectionBottomCardSheetOverlay', {intersections}),
      )
    } else if (alert) openWeatherAlert(alert)
    return alert !== undefined
  }
}
