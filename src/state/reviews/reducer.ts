import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {GET_ACCOUNT_REVIEW_STATUS, type ReviewStatus, SUBMIT_RESPONSE} from './actions'

export const reviewsReducer: SliceReducer<RequestState<ReviewStatus>> = createSlice({
  initialState: {data: null, ...noRequests},
  requests: [SUBMIT_RESPONSE],
  fetches: {[GET_ACCOUNT_REVIEW_STATUS]: 'asItIs'},
})
