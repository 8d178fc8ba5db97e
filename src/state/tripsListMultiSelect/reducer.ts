import {without, xor} from 'es-toolkit'

import {LOGOUT} from '../authentication/actions'
import {changeEach} from '../requests/change'
import {createSlice} from '../requests/createSlice'
import {DELETE_TRIP, type TripToDelete} from '../trips/actions'
import {CLEAR_TRIPS, TOGGLE_TRIP} from './actions'

export interface TripsListMultiSelectState {
  /** While there are any, each trip of the list can be ticked. */
  tripIds: readonly string[]
}

const nothingSelected: TripsListMultiSelectState = {tripIds: []}

export const tripsListMultiSelectReducer = createSlice<TripsListMultiSelectState>({
  initialState: nothingSelected,
  cases: {
    [TOGGLE_TRIP]: ({tripIds}, tripId: string) => ({tripIds: xor(tripIds, [tripId])}),
    [CLEAR_TRIPS]: () => nothingSelected,
    // The sheet of one trip can be opened from among ticked ones.
    [DELETE_TRIP]: changeEach((state: TripsListMultiSelectState, {tripId}: TripToDelete) => ({
      ...state,
      tripIds: without(state.tripIds, tripId),
    })),
  },
  resetOn: LOGOUT,
})
