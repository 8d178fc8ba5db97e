import {without, xor} from 'es-toolkit'

import {LOGOUT} from '../authentication/actions'
import {success} from '../requests/actions'
import {changeEach} from '../requests/change'
import {createSlice, type SliceReducer} from '../requests/createSlice'
import {DISSOCIATE as FORGET_DAYS} from '../tripDays/actions'
import {
  BULK_ASSOCIATE_TRIP_TAG,
  BULK_DISSOCIATE_TRIP_TAG,
  DELETE_TRIP,
  type TripToDelete,
} from '../trips/actions'
import {CLEAR_TRIPS, TOGGLE_TRIP} from './actions'

interface TripsListMultiSelectState {
  /** The selected trips. While there are any, every trip in the list has a checkbox. */
  tripIds: readonly string[]
}

const nothingSelected: TripsListMultiSelectState = {tripIds: []}

export const tripsListMultiSelectReducer: SliceReducer<TripsListMultiSelectState> = createSlice({
  initialState: nothingSelected,
  cases: {
    [TOGGLE_TRIP]: ({tripIds}, tripId: string) => ({tripIds: xor(tripIds, [tripId])}),
    [CLEAR_TRIPS]: () => nothingSelected,
    // The list closes, or turns to another vehicle.
    [FORGET_DAYS]: () => nothingSelected,
    // A single trip can be opened, and deleted, while several are selected.
    [DELETE_TRIP]: changeEach(untick),
    // Trips stay selected until they are tagged, for another attempt. Others may have been selected meanwhile.
    [success(BULK_ASSOCIATE_TRIP_TAG)]: changeEach(untick),
    [success(BULK_DISSOCIATE_TRIP_TAG)]: changeEach(untick),
  },
  resetOn: LOGOUT,
})

function untick({tripIds}: TripsListMultiSelectState, {tripId}: TripToDelete) {
  return {tripIds: without(tripIds, tripId)}
}
