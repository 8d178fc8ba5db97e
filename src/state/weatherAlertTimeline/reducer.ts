import {LOGGED_OUT} from '../authentication/actions'
import {keepIfEqual} from '../keepIfEqual'
import type {ResponsePayload, StatusAction} from '../requests/actions'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {CLEAR_WEATHER_ALERT_TIMELINE, FETCH_WEATHER_ALERT_TIMELINE} from './actions'
import type {SnapshotDocument, WeatherAlertTimeline} from './weatherAlertTimeline'

type WeatherAlertTimelineState = RequestState<WeatherAlertTimeline>

type TimelineAnswer = Omit<WeatherAlertTimeline, 'snapshots' | 'vehicleDetails'> & {
  snapshots?: SnapshotDocument[]
  vehicleDetails?: WeatherAlertTimeline['vehicleDetails']
}

const noTimeline: WeatherAlertTimelineState = {data: null, ...noRequests}

export const weatherAlertTimelineReducer: SliceReducer<WeatherAlertTimelineState> = createSlice({
  initialState: noTimeline,
  fetches: {
    [FETCH_WEATHER_ALERT_TIMELINE]: (
      {data},
      {payload}: StatusAction<ResponsePayload<TimelineAnswer>>,
    ) => keepIfEqual(data ?? undefined, withTimes(payload!.data)),
  },
  cases: {[CLEAR_WEATHER_ALERT_TIMELINE]: () => noTimeline},
  resetOn: LOGGED_OUT,
})

const withTimes = ({
  snapshots = [],
  vehicleDetails = [],
  ...timeline
}: TimelineAnswer): WeatherAlertTimeline => ({
  ...timeline,
  vehicleDetails,
  snapshots: snapshots.map(snapshot => ({
    ...snapshot,
    timestampMs: Date.parse(snapshot.timestamp),
  })),
})
