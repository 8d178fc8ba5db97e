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
import {clearWeatherAlertTimeline, fetchWeatherAlertTimeline} from './actions'
import type {WeatherAlertTimeline} from './weatherAlertTimeline'

type WeatherAlertTimelineState = RequestState<WeatherAlertTimeline>

const noTimeline: WeatherAlertTimelineState = {data: null, ...noRequests}

export const weatherAlertTimelineReducer: SliceReducer<WeatherAlertTimelineState> = createSlice({
  initialState: noTimeline,
  requests: [fetchWeatherAlertTimeline],
  cases: [
    on(success(fetchWeatherAlertTimeline), (state, {data}) => {
      const snapshots = data.snapshots
        .filter(({details}) => data.geometries[details.geometryIndex])
        .map(snapshot => ({...snapshot, timestampMs: Date.parse(snapshot.timestamp)}))
      return {...state, data: keepIfEqual(state.data ?? undefined, {...data, snapshots})}
    }),
    on(clearWeatherAlertTimeline, () => noTimeline),
  ],
  resetOn: LOGGED_OUT,
})
