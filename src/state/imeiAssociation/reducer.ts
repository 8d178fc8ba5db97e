import {
  createSlice,
  noRequests,
  type RequestLists,
  type SliceReducer,
} from '../requests/createSlice'
import {DEVICE_LOOKUP_BY_IMEI_OR_SERIAL_NUMBER} from './actions'

export const imeiAssociationReducer: SliceReducer<RequestLists> = createSlice({
  initialState: noRequests,
  requests: [DEVICE_LOOKUP_BY_IMEI_OR_SERIAL_NUMBER],
})
