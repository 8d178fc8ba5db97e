import {
  createSlice,
  noRequests,
  type RequestLists,
  type SliceReducer,
} from '../requests/createSlice'
import {deviceLookup} from './actions'

export const imeiAssociationReducer: SliceReducer<RequestLists> = createSlice({
  initialState: noRequests,
  requests: [deviceLookup],
})
