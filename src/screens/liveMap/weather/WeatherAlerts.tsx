import {useSelector} from 'react-redux'

import type {Coordinate} from '@/components/Map/map.types'
import {ShapeGroup} from '@/components/Map/ShapeGroup'
import {openWeatherAlert} from '@/components/WeatherAlert/openWeatherAlert'
import {useShowsIds, WeatherAlert} from '@/components/WeatherAlert/WeatherAlert'
import {WEATHER_ZOOM_LOD} from '@/components/WeatherAlert/zoomLevels'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import type {RootState} from '@/state/rootReducer'
import type {WeatherAlertRecord} from '@/state/weatherAlerts/weatherAlert'

import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'
import {useShowsPresent} from '../selection'
import {findAlertsAt} from './findAlertsAt'

/** The alerts in force where the map looks, for who wants to see them. */
export function WeatherAlerts() {
  const isWanted = useSelector(({megaMap}: RootState) => megaMap.shouldShowWeatherAlerts)
  return useShowsPresent() && isWanted && drawnAlerts
}

function DrawnAlerts() {
  const alerts = useSelector(({weatherAlerts}: RootState) => weatherAlerts.data)
  const {animatedZoomLevel} = useVehiclesMapViewContext()
  const showsIds = useShowsIds(animatedZoomLevel)

  const press = (alert: WeatherAlertRecord, place: Coordinate) => {
    if (animatedZoomLevel.get() < WEATHER_ZOOM_LOD.SHOW_ALERTS) return
    const intersections = findAlertsAt(place, alert, alerts)
    if (intersections.length === 1) openWeatherAlert(alert)
    else
      ThrottleNavigation.showOverlay(
        screen('WeatherAlertIntersectionBottomCardSheetOverlay', {intersections}),
      )
  }
  return (
    <ShapeGroup name="weather">
      {alerts.map((alert, index) => (
        <WeatherAlert
          key={alert._id}
          alert={alert}
          showsId={showsIds}
          // Each part of an alert takes one.
          zIndex={10 * index}
          onPress={({coordinate}) => press(alert, coordinate)}
        />
      ))}
    </ShapeGroup>
  )
}
const drawnAlerts = <DrawnAlerts />
