/*
 * Draws the weather alerts from the store and decides whether they are wanted. A press on an area
 * is passed on together with its alert, so that this alert comes first among those found at the
 * place. Without data the group stays empty.
 */
import {ShapeGroup} from '@/components/Map/ShapeGroup'
import {useShowsIds, WeatherAlertAreas} from '@/components/WeatherAlert/WeatherAlertAreas'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'

import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'
import {useShowsPresent} from '../selection'
import {useWeatherAlertPress} from './useWeatherAlertPress'

/** Whether the map shows the weather alerts of its area. */
export function useShowsWeather() {
  const isWanted = useSelector(({megaMap}: RootState) => megaMap.shouldShowWeatherAlerts)
  // The hook stands on the left of `&&` so that it is called in each render, as React requires. A
  // setting that is still undefined counts as false.
  return useShowsPresent() && isWanted === true
}

export function WeatherAlerts() {
  const alerts = useSelector(({weatherAlerts}: RootState) => weatherAlerts.data)
  const {animatedZoomLevel} = useVehiclesMapViewContext()
  const showsIds = useShowsIds(animatedZoomLevel)
  const press = useWeatherAlertPress()
  return (
    <ShapeGroup name="weather">
      {alerts?.map((alert, index) => (
        <WeatherAlertAreas
          key={alert._id}
          alert={alert}
          showsId={showsIds}
          // Each area of an alert uses one z-index.
          zIndex={10 * index}
          onPress={({coordinate}) => press(coordinate, alert)}
        />
      ))}
    </ShapeGroup>
  )
}
