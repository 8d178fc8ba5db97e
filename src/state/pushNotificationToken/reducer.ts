import {loggedOut} from '../authentication/actions'
import {on} from '../requests/cases'
import {createSlice, type SliceReducer} from '../requests/createSlice'
import {givenUp, persist} from './actions'

interface PushNotificationTokenState {
  data: string | null
  /** Whether the token belonged to a user who has signed out. */
  isSpent: boolean
}

const initialState: PushNotificationTokenState = {data: null, isSpent: false}

/** Not reset with the session: deleting the token may only succeed at a later start. */
export const pushNotificationTokenReducer: SliceReducer<PushNotificationTokenState> = createSlice({
  initialState,
  cases: [
    on(persist, (state, data) => ({...state, data})),
    on(loggedOut, state => ({...state, isSpent: state.data !== null})),
    on(givenUp, () => initialState),
  ],
})
