import type {PushMessage} from '@/platform/push/push.types'

import {createSlice, type SliceReducer} from '../requests/createSlice'
import {SET_INITIAL_NOTIFICATION} from './actions'

interface FirebaseMessagingState {
  /** The notification that started the application, if there was one. */
  initialNotification: PushMessage | null
}

export const firebaseMessagingReducer: SliceReducer<FirebaseMessagingState> = createSlice({
  initialState: {initialNotification: null},
  sets: {[SET_INITIAL_NOTIFICATION]: 'initialNotification'},
})
