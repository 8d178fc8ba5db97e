import {omit} from 'es-toolkit'

import {LOGGED_OUT} from '../authentication/actions'
import {success} from '../requests/actions'
import {on} from '../requests/cases'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {fetchIncidentSummary, fetchIncidentSummaryCleanup, type IncidentSummary} from './actions'

/** By vehicle, then by event. */
type IncidentDetectionState = RequestState<
  Readonly<Record<string, Readonly<Record<string, IncidentSummary>>>>
>

export const incidentDetectionReducer: SliceReducer<IncidentDetectionState> = createSlice({
  initialState: {data: null, ...noRequests},
  requests: [fetchIncidentSummary],
  cases: [
    on(success(fetchIncidentSummary), (state, {data}) => {
      const {_id, vehicleId} = data
      return {
        ...state,
        data: {...state.data, [vehicleId]: {...state.data?.[vehicleId], [_id]: data}},
      }
    }),
    on(fetchIncidentSummaryCleanup, (state, {vehicleId, eventId}) => {
      const summaries = state.data?.[vehicleId]
      return summaries
        ? {...state, data: {...state.data, [vehicleId]: omit(summaries, [eventId])}}
        : state
    }),
  ],
  resetOn: LOGGED_OUT,
})
