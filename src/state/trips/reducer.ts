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
import {isOutdated} from '../serverClock/serverClock'
import {forgetVehicles} from '../vehicles/removal'
import {
  associateTripTag,
  bulkAssociateTripTag,
  bulkDeleteTrip,
  bulkDissociateTripTag,
  deleteTrip,
  dissociate,
  dissociateTripSummary,
  dissociateTripTag,
  fetchTripAndSummary,
  fetchTripAndSummaryAndBandsAndDriveAlerts,
} from './actions'
import type {Trip} from './trip'

/** Trips by vehicle, then by id. */
export type TripsState = RequestState<Readonly<Record<string, Readonly<Record<string, Trip>>>>>

export const tripsReducer: SliceReducer<TripsState> = createSlice({
  initialState: {data: null, ...noRequests},
  requests: [
    fetchTripAndSummary,
    fetchTripAndSummaryAndBandsAndDriveAlerts,
    deleteTrip,
    bulkDeleteTrip,
    associateTripTag,
    bulkAssociateTripTag,
    dissociateTripTag,
    bulkDissociateTripTag,
  ],
  cases: [
    on(success(fetchTripAndSummary), (state, {data}) => storeFetched(state, data)),
    on(success(fetchTripAndSummaryAndBandsAndDriveAlerts), (state, {data: {trip}}) =>
      trip.data ? storeFetched(state, trip.data) : state,
    ),
    on(dissociateTripSummary, (state, {vehicleId, tripId}) => {
      const trip = state.data?.[vehicleId]?.[tripId]
      return trip ? store(state, omit(trip, ['summary'])) : state
    }),
    on(dissociate, (state, {vehicleId}) => forgetVehicles<TripsState>('data')(state, [vehicleId])),
  ],
  resetOn: LOGGED_OUT,
})

function storeFetched(state: TripsState, trip: Trip) {
  const stored = state.data?.[trip.vehicleId]?.[trip.id]
  if (stored && isOutdated(trip.lastUpdated, stored.lastUpdated)) return state
  const {summary} = trip
  const isColoured = Boolean(summary?.bands?.length || summary?.speedLimits?.length)
  return store(state, isColoured ? {...trip, summary: omit(summary!, ['route'])} : trip)
}

const store = (state: TripsState, trip: Trip): TripsState => ({
  ...state,
  data: {...state.data, [trip.vehicleId]: {...state.data?.[trip.vehicleId], [trip.id]: trip}},
})
