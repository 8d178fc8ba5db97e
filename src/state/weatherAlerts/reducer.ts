import {LOGGED_OUT} from '../authentication/actions'
import {keepEqual} from '../keepEqual'
import type {ResponsePayload, StatusAction} from '../requests/actions'
import {createSlice, noRequests, type RequestLists} from '../requests/createSlice'
import {CLEAR_CURRENT_WEATHER_ALERTS, FETCH_CURRENT_WEATHER_ALERTS} from './actions'
import type {WeatherAlertRecord} from './weatherAlert'

type Alerts = readonly WeatherAlertRecord[]

export interface WeatherAlertsState extends RequestLists {
  /** Those in force where the map looks. */
  data: Alerts
}

const noAlerts: WeatherAlertsState = {data: [], ...noRequests}

export const weatherAlertsReducer = createSlice<WeatherAlertsState>({
  initialState: noAlerts,
  fetches: {
    // A map that follows a vehicle asks every few seconds.
    [FETCH_CURRENT_WEATHER_ALERTS]: ({data}, {payload}: StatusAction<ResponsePayload<Alerts>>) =>
      keepEqual(data, payload!.data),
  },
  cases: {[CLEAR_CURRENT_WEATHER_ALERTS]: () => noAlerts},
  resetOn: LOGGED_OUT,
})
