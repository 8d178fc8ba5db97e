import {
  createSlice,
  noRequests,
  type RequestLists,
  type SliceReducer,
} from '../requests/createSlice'
import {authenticateViaLocalUserLogin} from './actions'

export const authenticationReducer: SliceReducer<RequestLists> = createSlice({
  initialState: noRequests,
  // The other ways to sign in share its type.
  requests: [authenticateViaLocalUserLogin],
})
