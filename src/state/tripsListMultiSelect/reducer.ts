import {without, xor} from 'es-toolkit'

import {LOGOUT} from '../authentication/actions'
import {success} from '../requests/actions'
import {on, onEach} from '../requests/cases'
import {createSlice, type SliceReducer} from '../requests/createSlice'
import {dissociate as forgetDays} from '../tripDays/actions'
import {bulkAssociateTripTag, bulkDissociateTripTag, deleteTrip} from '../trips/actions'
import {clearTrips, toggleTrip} from './actions'

interface TripsListMultiSelectState {
  /** The selected trips. While there are any, every trip in the list has a checkbox. */
  tripIds: readonly string[]
}

const nothingSelected: TripsListMultiSelectState = {tripIds: []}

export const tripsListMultiSelectReducer: SliceReducer<TripsListMultiSelectState> = createSlice({
  initialState: nothingSelected,
  cases: [
    on(toggleTrip, ({tripIds}, tripId) => ({tripIds: xor(tripIds, [tripId])})),
    on(clearTrips, () => nothingSelected),
    // The list closes, or turns to another vehicle.
    on(forgetDays, () => nothingSelected),
    // A single trip can be opened, and deleted, while several are selected. Trips stay selected until they are tagged,
    // for another attempt. Others may have been selected meanwhile.
    onEach(
      [deleteTrip, success(bulkAssociateTripTag), success(bulkDissociateTripTag)],
      ({tripIds}, {tripId}) => ({tripIds: without(tripIds, tripId)}),
    ),
  ],
  resetOn: LOGOUT,
})
