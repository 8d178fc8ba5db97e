import {
  createSlice,
  noRequests,
  type RequestLists,
  type SliceReducer,
} from '../requests/createSlice'
import {requestPasswordReset, resetPassword} from './actions'

export const forgotPasswordReducer: SliceReducer<RequestLists> = createSlice({
  initialState: noRequests,
  requests: [requestPasswordReset, resetPassword],
})
