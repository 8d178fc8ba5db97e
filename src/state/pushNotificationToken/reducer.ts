import {LOGGED_OUT} from '../authentication/actions'
import {createSlice, type SliceReducer} from '../requests/createSlice'
import {GIVEN_UP, PERSIST} from './actions'

interface PushNotificationTokenState {
  data: string | null
  /** Whether the token belonged to a user who has signed out. */
  isSpent: boolean
}

const initialState: PushNotificationTokenState = {data: null, isSpent: false}

/** Not reset with the session: deleting the token may only succeed at a later start. */
export const pushNotificationTokenReducer: SliceReducer<PushNotificationTokenState> = createSlice({
  initialState,
  sets: {[PERSIST]: 'data'},
  cases: {
    [LOGGED_OUT]: state => ({...state, isSpent: state.data !== null}),
    [GIVEN_UP]: () => initialState,
  },
})
