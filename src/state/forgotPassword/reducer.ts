import {
  createSlice,
  noRequests,
  type RequestLists,
  type SliceReducer,
} from '../requests/createSlice'
import {REQUEST_PASSWORD_RESET, RESET_PASSWORD} from './actions'

export const forgotPasswordReducer: SliceReducer<RequestLists> = createSlice({
  initialState: noRequests,
  requests: [REQUEST_PASSWORD_RESET, RESET_PASSWORD],
})
