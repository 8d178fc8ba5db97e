import {createSlice, noRequests} from '../requests/createSlice'
import {PING} from './actions'

export const apiHealthReducer = createSlice({initialState: noRequests, requests: [PING]})
