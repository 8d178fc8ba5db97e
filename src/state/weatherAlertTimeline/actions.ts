import {createPlainAction} from '../requests/actions'
import {path} from '../requests/path'
import {TimelineDocument} from './weatherAlertTimeline'

export const FETCH_WEATHER_ALERT_TIMELINE = 'weatherAlertTimeline/FETCH_WEATHER_ALERT_TIMELINE'
export const fetchWeatherAlertTimeline = createPlainAction(
  FETCH_WEATHER_ALERT_TIMELINE,
  ({weatherAlertId}: {weatherAlertId: string}) => ({
    request: {
      url: path`/weather-alerts/aggregate-view/${weatherAlertId}`,
      answer: TimelineDocument,
    },
  }),
  // Only one timeline is stored.
  () => ({requestTaskIdentifier: FETCH_WEATHER_ALERT_TIMELINE}),
)

export const CLEAR_WEATHER_ALERT_TIMELINE = 'weatherAlertTimeline/CLEAR_WEATHER_TIMELINE'
export const clearWeatherAlertTimeline = createPlainAction(CLEAR_WEATHER_ALERT_TIMELINE)
