import type {StatusAction} from '../requests/actions'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {PERFORM_GRAPH_REQUEST} from './actions'

interface FacebookProfile {
  email?: string
  first_name?: string
  last_name?: string
}

type FacebookGraphState = RequestState<FacebookProfile>

export const facebookGraphReducer: SliceReducer<FacebookGraphState> = createSlice({
  initialState: {data: null, ...noRequests},
  fetches: {[PERFORM_GRAPH_REQUEST]: (_, {payload}: StatusAction<FacebookProfile>) => payload},
})
