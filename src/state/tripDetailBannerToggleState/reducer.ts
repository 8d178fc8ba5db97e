import {createSlice, type SliceReducer} from '../requests/createSlice'
import {SET_TRIP_DETAIL_BANNER_TOGGLE_STATE, TOGGLE_STATES, type ToggleState} from './actions'

/** Whether the user has the banner of the selected trip open or closed. */
interface TripDetailBannerToggleState {
  data: ToggleState
}

export const tripDetailBannerToggleStateReducer: SliceReducer<TripDetailBannerToggleState> =
  createSlice({
    initialState: {data: TOGGLE_STATES.collapsed},
    sets: {[SET_TRIP_DETAIL_BANNER_TOGGLE_STATE]: 'data'},
  })
