import {mapValues} from 'es-toolkit'

import {list} from '../readers'
import {createPlainAction} from '../requests/actions'
import {WeatherAlertRecord} from './weatherAlert'

export interface Bounds {
  minLat: number
  minLng: number
  maxLat: number
  maxLng: number
}

export const FETCH_CURRENT_WEATHER_ALERTS = 'weatherAlerts/FETCH_CURRENT_WEATHER_ALERTS'
export const fetchCurrentWeatherAlerts = createPlainAction(
  FETCH_CURRENT_WEATHER_ALERTS,
  ({minLat, minLng, maxLat, maxLng}: Bounds) => ({
    request: {
      url: '/weather-alerts/geo-json-search',
      // The service expects numbers in this form.
      params: mapValues({minLat, minLng, maxLat, maxLng}, value => `n.${value}`),
      answer: list(WeatherAlertRecord),
    },
  }),
  bounds => ({requestTaskIdentifier: FETCH_CURRENT_WEATHER_ALERTS, bounds}),
)

export const CLEAR_CURRENT_WEATHER_ALERTS = 'weatherAlerts/CLEAR_CURRENT_WEATHER_ALERTS'
export const clearCurrentWeatherAlerts = createPlainAction(CLEAR_CURRENT_WEATHER_ALERTS)
