import {omit} from 'es-toolkit'

import {LOGOUT} from '../authentication/actions'
import {createSlice} from '../requests/createSlice'
import {CLEAR_TRIPS, DESELECT_TRIP, SELECT_TRIP, type TripSelection} from './actions'

export interface TripsListMultiSelectState {
  /** By trip. While there are any, a tap on a trip ticks it. */
  selectedTrips: Readonly<Record<string, TripSelection>>
}

const nothingSelected: TripsListMultiSelectState = {selectedTrips: {}}

export const tripsListMultiSelectReducer = createSlice<TripsListMultiSelectState>({
  initialState: nothingSelected,
  cases: {
    [SELECT_TRIP]: ({selectedTrips}, trip: TripSelection) => ({
      selectedTrips: {...selectedTrips, [trip.tripId]: trip},
    }),
    [DESELECT_TRIP]: ({selectedTrips}, tripId: string) => ({
      selectedTrips: omit(selectedTrips, [tripId]),
    }),
    [CLEAR_TRIPS]: () => nothingSelected,
  },
  resetOn: LOGOUT,
})
