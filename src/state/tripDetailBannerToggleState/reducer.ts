import {sets} from '../requests/cases'
import {createSlice, type SliceReducer} from '../requests/createSlice'
import {setTripDetailBannerToggleState, TOGGLE_STATES, type ToggleState} from './actions'

/** Whether the user has the banner of the selected trip open or closed. */
interface TripDetailBannerToggleState {
  data: ToggleState
}

export const tripDetailBannerToggleStateReducer: SliceReducer<TripDetailBannerToggleState> =
  createSlice({
    initialState: {data: TOGGLE_STATES.collapsed},
    cases: [sets(setTripDetailBannerToggleState, 'data')],
  })
