/*
 * Tracks only the requests of `ping`; the answer itself isn't stored.
 */
import {
  createSlice,
  noRequests,
  type RequestLists,
  type SliceReducer,
} from '../requests/createSlice'
import {ping} from './actions'

export const apiHealthReducer: SliceReducer<RequestLists> = createSlice({
  initialState: noRequests,
  requests: [ping],
})
