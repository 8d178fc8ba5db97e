import type {PushMessage} from '@/platform/push/push.types'

import {createSlice} from '../requests/createSlice'
import {SET_INITIAL_NOTIFICATION} from './actions'

export interface FirebaseMessagingState {
  /** The notification that started the application, if it was one. */
  initialNotification: PushMessage | null
}

export const firebaseMessagingReducer = createSlice<FirebaseMessagingState>({
  initialState: {initialNotification: null},
  sets: {[SET_INITIAL_NOTIFICATION]: 'initialNotification'},
})
