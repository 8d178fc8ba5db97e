import type {PushMessage} from '@/platform/push/push.types'

import {sets} from '../requests/cases'
import {createSlice, type SliceReducer} from '../requests/createSlice'
import {setInitialNotification} from './actions'

interface FirebaseMessagingState {
  /** The notification that started the application, if there was one. */
  initialNotification: PushMessage | null
}

export const firebaseMessagingReducer: SliceReducer<FirebaseMessagingState> = createSlice({
  initialState: {initialNotification: null},
  cases: [sets(setInitialNotification, 'initialNotification')],
})
