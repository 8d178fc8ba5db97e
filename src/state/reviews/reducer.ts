import {createSlice, noRequests, type RequestState} from '../requests/createSlice'
import {GET_ACCOUNT_REVIEW_STATUS, type ReviewStatus, SUBMIT_RESPONSE} from './actions'

export const reviewsReducer = createSlice<RequestState<ReviewStatus>>({
  initialState: {data: null, ...noRequests},
  requests: [SUBMIT_RESPONSE],
  fetches: {[GET_ACCOUNT_REVIEW_STATUS]: 'asItIs'},
})
