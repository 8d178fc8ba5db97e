import {
  createSlice,
  noRequests,
  type RequestLists,
  type SliceReducer,
} from '../requests/createSlice'
import {putDoneStep, putHelpStep, putStep} from './actions'

/** The progress of an installation is stored in its vehicle. */
export const deviceProvisioningReducer: SliceReducer<RequestLists> = createSlice({
  initialState: noRequests,
  requests: [putStep, putHelpStep, putDoneStep],
})
