import {success} from '../requests/actions'
import {on} from '../requests/cases'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {performGraphRequest} from './actions'

interface FacebookProfile {
  email?: string
  first_name?: string
  last_name?: string
}

type FacebookGraphState = RequestState<FacebookProfile>

export const facebookGraphReducer: SliceReducer<FacebookGraphState> = createSlice({
  initialState: {data: null, ...noRequests},
  requests: [performGraphRequest],
  cases: [on(success(performGraphRequest), (state, data) => ({...state, data}))],
})
