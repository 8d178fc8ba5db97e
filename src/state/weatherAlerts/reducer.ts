import {LOGGED_OUT} from '../authentication/actions'
import {createSlice, noRequests, type RequestLists} from '../requests/createSlice'
import {CLEAR_CURRENT_WEATHER_ALERTS, FETCH_CURRENT_WEATHER_ALERTS} from './actions'
import type {WeatherAlertRecord} from './weatherAlert'

export interface WeatherAlertsState extends RequestLists {
  /** Those in force where the map looks. */
  data: readonly WeatherAlertRecord[]
}

const noAlerts: WeatherAlertsState = {data: [], ...noRequests}

export const weatherAlertsReducer = createSlice<WeatherAlertsState>({
  initialState: noAlerts,
  fetches: {[FETCH_CURRENT_WEATHER_ALERTS]: 'asItIs'},
  cases: {[CLEAR_CURRENT_WEATHER_ALERTS]: () => noAlerts},
  resetOn: LOGGED_OUT,
})
