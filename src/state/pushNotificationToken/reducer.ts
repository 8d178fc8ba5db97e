import {createSlice} from '../requests/createSlice'
import {PERSIST} from './actions'

export interface PushNotificationTokenState {
  data: string | null
}

/** Outlives the session: it is the phone's, and registered again for whoever signs in next. */
export const pushNotificationTokenReducer = createSlice<PushNotificationTokenState>({
  initialState: {data: null},
  sets: {[PERSIST]: 'data'},
})
