import {createSlice, noRequests} from '../requests/createSlice'
import {REQUEST_PASSWORD_RESET, RESET_PASSWORD} from './actions'

export const forgotPasswordReducer = createSlice({
  initialState: noRequests,
  requests: [REQUEST_PASSWORD_RESET, RESET_PASSWORD],
})
