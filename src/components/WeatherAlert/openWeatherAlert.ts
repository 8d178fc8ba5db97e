import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {DEFAULT_COMPONENT_ID, screen} from '@/navigation/rootLayout'
import type {WeatherAlertRecord} from '@/state/weatherAlerts/weatherAlert'

/** Opens a weather alert over the live map. If it affects the user's vehicles, it opens with a timeline. */
export const openWeatherAlert = (weatherAlert: WeatherAlertRecord) =>
  ThrottleNavigation.push(
    DEFAULT_COMPONENT_ID,
    weatherAlert.userAlertDetails
      ? screen('WeatherAlertTimelineScreen', {weatherAlertId: weatherAlert._id})
      : screen('WeatherAlertDetailsScreen', {weatherAlert}),
  )
