import {
  createSlice,
  noRequests,
  type RequestLists,
  type SliceReducer,
} from '../requests/createSlice'
import {AUTHENTICATE} from './actions'

export const authenticationReducer: SliceReducer<RequestLists> = createSlice({
  initialState: noRequests,
  requests: [AUTHENTICATE],
})
