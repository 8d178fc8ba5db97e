import {xor} from 'es-toolkit'

import {LOGOUT} from '../authentication/actions'
import {createSlice} from '../requests/createSlice'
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
  },
  resetOn: LOGOUT,
})
