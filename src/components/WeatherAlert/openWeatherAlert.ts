import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {DEFAULT_COMPONENT_ID, screen} from '@/navigation/rootLayout'
import type {WeatherAlertRecord} from '@/state/weatherAlerts/weatherAlert'

/** Shows a weather alert above the live map. One that concerns the user's vehicles can be replayed. */
export const openWeatherAlert = (weatherAlert: WeatherAlertRecord) =>
  ThrottleNavigation.push(
    DEFAULT_COMPONENT_ID,
    weatherAlert.userAlertDetails
      ? screen('WeatherAlertTimelineScreen', {weatherAlertId: weatherAlert._id})
      : screen('WeatherAlertDetailsScreen', {weatherAlert}),
  )
