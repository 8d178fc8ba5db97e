import {LOGGED_OUT} from '../authentication/actions'
import {createSlice, type SliceReducer} from '../requests/createSlice'
import {GIVEN_UP, PERSIST} from './actions'

interface PushNotificationTokenState {
  data: string | null
  /** Whether it was that of a user who has signed out. */
  isSpent: boolean
}

const initialState: PushNotificationTokenState = {data: null, isSpent: false}

/** Outlives the session: giving up the token may take until a later start. */
export const pushNotificationTokenReducer: SliceReducer<PushNotificationTokenState> = createSlice({
  initialState,
  sets: {[PERSIST]: 'data'},
  cases: {
    [LOGGED_OUT]: state => ({...state, isSpent: state.data !== null}),
    [GIVEN_UP]: () => initialState,
  },
})
