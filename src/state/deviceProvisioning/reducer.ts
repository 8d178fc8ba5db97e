import {
  createSlice,
  noRequests,
  type RequestLists,
  type SliceReducer,
} from '../requests/createSlice'
import {PUT_DONE_STEP, PUT_HELP_STEP, PUT_STEP} from './actions'

/** The progress of an installation is stored in its vehicle. */
export const deviceProvisioningReducer: SliceReducer<RequestLists> = createSlice({
  initialState: noRequests,
  requests: [PUT_STEP, PUT_HELP_STEP, PUT_DONE_STEP],
})
