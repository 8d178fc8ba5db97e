import {createSlice, type SliceReducer} from '../requests/createSlice'
import {SET_TRIP_DETAIL_BANNER_TOGGLE_STATE, TOGGLE_STATES, type ToggleState} from './actions'

/** How the user likes the banner of the selected trip. */
interface TripDetailBannerToggleState {
  data: ToggleState
}

export const tripDetailBannerToggleStateReducer: SliceReducer<TripDetailBannerToggleState> =
  createSlice({
    initialState: {data: TOGGLE_STATES.collapsed},
    sets: {[SET_TRIP_DETAIL_BANNER_TOGGLE_STATE]: 'data'},
  })
