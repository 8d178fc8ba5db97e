import {createSlice, noRequests, type RequestLists} from '../requests/createSlice'
import {DEVICE_LOOKUP_BY_IMEI_OR_SERIAL_NUMBER} from './actions'

export const imeiAssociationReducer = createSlice<RequestLists>({
  initialState: noRequests,
  requests: [DEVICE_LOOKUP_BY_IMEI_OR_SERIAL_NUMBER],
})
