import {LOGGED_OUT} from '../authentication/actions'
import {keepIfEqual} from '../keepIfEqual'
import type {Action, ResponsePayload, StatusAction} from '../requests/actions'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {type Bounds, CLEAR_CURRENT_WEATHER_ALERTS, FETCH_CURRENT_WEATHER_ALERTS} from './actions'
import type {WeatherAlertRecord} from './weatherAlert'

type Alerts = readonly WeatherAlertRecord[]

/** The current alerts in the area of the map; null while they are unknown. */
interface WeatherAlertsState extends RequestState<Alerts> {
  /** The area of the last search. */
  bounds: Bounds | null
}

const unknown: WeatherAlertsState = {data: null, bounds: null, ...noRequests}

export const weatherAlertsReducer: SliceReducer<WeatherAlertsState> = createSlice({
  initialState: unknown,
  fetches: {
    // A map that follows a vehicle searches every few seconds.
    [FETCH_CURRENT_WEATHER_ALERTS]: ({data}, {payload}: StatusAction<ResponsePayload<Alerts>>) =>
      keepIfEqual(data ?? undefined, payload!.data),
  },
  cases: {
    [FETCH_CURRENT_WEATHER_ALERTS]: (state, _, {meta}: Action<unknown, {bounds: Bounds}>) => ({
      ...state,
      bounds: meta!.bounds,
    }),
    [CLEAR_CURRENT_WEATHER_ALERTS]: () => unknown,
  },
  resetOn: LOGGED_OUT,
})
