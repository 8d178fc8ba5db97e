import {createSlice, noRequests, type RequestLists} from '../requests/createSlice'
import {PUT_DONE_STEP, PUT_HELP_STEP, PUT_STEP} from './actions'

/** How far an installation has come stands in its vehicle. */
export const deviceProvisioningReducer = createSlice<RequestLists>({
  initialState: noRequests,
  requests: [PUT_STEP, PUT_HELP_STEP, PUT_DONE_STEP],
})
