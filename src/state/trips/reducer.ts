import {omit} from 'es-toolkit'

import {LOGGED_OUT} from '../authentication/actions'
import {type BatchResponseItem, type ResponsePayload, success} from '../requests/actions'
import {defaultValidateStatus} from '../requests/batch'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {forgetVehicles} from '../vehicles/removal'
import {
  ASSOCIATE_TRIP_TAG,
  BULK_ASSOCIATE_TRIP_TAG,
  BULK_DELETE_TRIP,
  BULK_DISSOCIATE_TRIP_TAG,
  DELETE_TRIP,
  DISSOCIATE,
  DISSOCIATE_TRIP_SUMMARY,
  DISSOCIATE_TRIP_TAG,
  FETCH_TRIP_AND_SUMMARY,
  FETCH_TRIP_AND_SUMMARY_AND_BANDS_AND_DRIVE_ALERTS,
} from './actions'
import {removeEventsWithoutPosition} from './removeEventsWithoutPosition'
import type {Trip} from './trip'

/** Trips by vehicle, then by id. */
export type TripsState = RequestState<Readonly<Record<string, Readonly<Record<string, Trip>>>>>

export const tripsReducer: SliceReducer<TripsState> = createSlice({
  initialState: {data: null, ...noRequests},
  requests: [
    FETCH_TRIP_AND_SUMMARY,
    FETCH_TRIP_AND_SUMMARY_AND_BANDS_AND_DRIVE_ALERTS,
    DELETE_TRIP,
    BULK_DELETE_TRIP,
    ASSOCIATE_TRIP_TAG,
    BULK_ASSOCIATE_TRIP_TAG,
    DISSOCIATE_TRIP_TAG,
    BULK_DISSOCIATE_TRIP_TAG,
  ],
  cases: {
    [success(FETCH_TRIP_AND_SUMMARY)]: (state, {data}: ResponsePayload<Trip>) =>
      storeFetched(state, data),
    [success(FETCH_TRIP_AND_SUMMARY_AND_BANDS_AND_DRIVE_ALERTS)]: (
      state,
      {data: [trip]}: ResponsePayload<[BatchResponseItem<Trip>]>,
    ) => (defaultValidateStatus(trip.statusCode) ? storeFetched(state, trip.data) : state),
    [DISSOCIATE_TRIP_SUMMARY]: (
      state,
      {vehicleId, tripId}: {vehicleId: string; tripId: string},
    ) => {
      const trip = state.data?.[vehicleId]?.[tripId]
      return trip ? store(state, omit(trip, ['summary'])) : state
    },
    [DISSOCIATE]: (state, {vehicleId}: {vehicleId: string}) =>
      forgetVehicles<TripsState>('data')(state, [vehicleId]),
  },
  resetOn: LOGGED_OUT,
})

function storeFetched(state: TripsState, trip: Trip) {
  const stored = state.data?.[trip.vehicleId]?.[trip.id]
  if (stored && trip.lastUpdated < stored.lastUpdated) return state
  if (!trip.summary) return store(state, trip)
  const summary = removeEventsWithoutPosition(trip.summary)
  const isColoured = Boolean(summary.bands?.length || summary.speedLimits?.length)
  return store(state, {...trip, summary: isColoured ? omit(summary, ['route']) : summary})
}

const store = (state: TripsState, trip: Trip): TripsState => ({
  ...state,
  data: {...state.data, [trip.vehicleId]: {...state.data?.[trip.vehicleId], [trip.id]: trip}},
})
