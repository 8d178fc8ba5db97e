import {success} from '../requests/actions'
import {on} from '../requests/cases'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {getAccountReviewStatus, type ReviewStatus, submitResponse} from './actions'

export const reviewsReducer: SliceReducer<RequestState<ReviewStatus>> = createSlice({
  initialState: {data: null, ...noRequests},
  requests: [getAccountReviewStatus, submitResponse],
  cases: [on(success(getAccountReviewStatus), (state, {data}) => ({...state, data}))],
})
