/*
 * Defines the switches of the vehicles map as actions that carry a boolean, for megaMapReducer to
 * put into the field of the same meaning. The type strings start with "map/", so a new one must
 * not repeat a type used for the trip map.
 */
import {createPlainAction} from '../requests/actions'

export const SET_SHOULD_SHOW_TRAFFIC = 'map/SET_SHOULD_SHOW_TRAFFIC'
export const setShouldShowTraffic = createPlainAction<boolean>(SET_SHOULD_SHOW_TRAFFIC)

export const SET_SHOULD_SHOW_SPEED_LEGEND = 'map/SET_SHOULD_SHOW_SPEED_LEGEND'
export const setShouldShowSpeedLegend = createPlainAction<boolean>(SET_SHOULD_SHOW_SPEED_LEGEND)

export const SET_SHOULD_SHOW_WEATHER_ALERTS = 'map/SET_SHOULD_SHOW_WEATHER_ALERTS'
export const setShouldShowWeatherAlerts = createPlainAction<boolean>(SET_SHOULD_SHOW_WEATHER_ALERTS)

export const SET_ALWAYS_SHOW_DEVICE_LOCATION = 'map/SET_ALWAYS_SHOW_DEVICE_LOCATION'
export const setAlwaysShowDeviceLocation = createPlainAction<boolean>(
  SET_ALWAYS_SHOW_DEVICE_LOCATION,
)
