import {omit} from 'es-toolkit'

import {LOGGED_OUT} from '../authentication/actions'
import {type ResponsePayload, success} from '../requests/actions'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {
  FETCH_INCIDENT_SUMMARY,
  FETCH_INCIDENT_SUMMARY_CLEANUP,
  type IncidentSummary,
} from './actions'

/** By vehicle, then by event. */
type IncidentDetectionState = RequestState<
  Readonly<Record<string, Readonly<Record<string, IncidentSummary>>>>
>

export const incidentDetectionReducer: SliceReducer<IncidentDetectionState> = createSlice({
  initialState: {data: null, ...noRequests},
  requests: [FETCH_INCIDENT_SUMMARY],
  cases: {
    [success(FETCH_INCIDENT_SUMMARY)]: (state, {data}: ResponsePayload<IncidentSummary>) => {
      const {_id, vehicleId} = data
      return {
        ...state,
        data: {...state.data, [vehicleId]: {...state.data?.[vehicleId], [_id]: data}},
      }
    },
    [FETCH_INCIDENT_SUMMARY_CLEANUP]: (
      state,
      {vehicleId, eventId}: {vehicleId: string; eventId: string},
    ) => {
      const summaries = state.data?.[vehicleId]
      return summaries
        ? {...state, data: {...state.data, [vehicleId]: omit(summaries, [eventId])}}
        : state
    },
  },
  resetOn: LOGGED_OUT,
})
