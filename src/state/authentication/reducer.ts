import {createSlice, noRequests} from '../requests/createSlice'
import {AUTHENTICATE} from './actions'

export const authenticationReducer = createSlice({
  initialState: noRequests,
  requests: [AUTHENTICATE],
})
