import {LOGGED_OUT} from '../authentication/actions'
import {keepIfEqual} from '../keepIfEqual'
import {success} from '../requests/actions'
import {on} from '../requests/cases'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {type Bounds, clearCurrentWeatherAlerts, fetchCurrentWeatherAlerts} from './actions'
import type {WeatherAlertRecord} from './weatherAlert'

/** The current alerts in the area of the map; null while they are unknown. */
interface WeatherAlertsState extends RequestState<readonly WeatherAlertRecord[]> {
  /** The area of the last search. */
  bounds: Bounds | null
}

const unknown: WeatherAlertsState = {data: null, bounds: null, ...noRequests}

export const weatherAlertsReducer: SliceReducer<WeatherAlertsState> = createSlice({
  initialState: unknown,
  requests: [fetchCurrentWeatherAlerts],
  cases: [
    on(fetchCurrentWeatherAlerts, (state, _, {meta: {bounds}}) => ({...state, bounds})),
    // A map that follows a vehicle searches every few seconds.
    on(success(fetchCurrentWeatherAlerts), (state, {data}) => ({
      ...state,
      data: keepIfEqual(state.data ?? undefined, data),
    })),
    on(clearCurrentWeatherAlerts, () => unknown),
  ],
  resetOn: LOGGED_OUT,
})
