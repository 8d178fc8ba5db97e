import type {PushMessage, PushPermission} from '@/platform/push/push.types'

import {createPlainAction, success} from '../requests/actions'

/** A push message as the rest of the application uses it. */
export interface PushMessageData {
  title?: string
  body?: string
  /** The screen that it concerns. */
  href?: string
  /** The service's own id of the message. */
  id?: string
  vehicleId?: string
  /** Set for a message of the support messenger. */
  intercom?: unknown
}

/** A message arrived while the application was in the foreground. */
export const MESSAGE_RECEIVED = 'firebaseMessaging/MESSAGE_RECEIVED'
export const messageReceived = createPlainAction<PushMessageData>(MESSAGE_RECEIVED)

/** The user opened a notification while the application was in the background. */
export const OPENED = 'firebaseMessaging/OPENED'
export const opened = createPlainAction<PushMessageData>(OPENED)

export const REQUEST_PERMISSION = 'firebaseMessaging/REQUEST_PERMISSION'
export const requestPermission = createPlainAction(REQUEST_PERMISSION)
export const requestPermissionSuccess = createPlainAction<PushPermission>(
  success(REQUEST_PERMISSION),
)

export const SET_INITIAL_NOTIFICATION = 'firebaseMessaging/SET_INITIAL_NOTIFICATION'
export const setInitialNotification = createPlainAction<PushMessage | null>(
  SET_INITIAL_NOTIFICATION,
)
