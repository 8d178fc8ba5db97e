import type {PushMessageData} from '../firebaseMessaging/actions'
import {createPlainAction} from '../requests/actions'

export const DELETE_ALERT = 'alerts/DELETE_ALERT'
export const DELETE_ALERTS = 'alerts/DELETE_ALERTS'
export const DELETE_ALL_ALERTS = 'alerts/DELETE_ALL_ALERTS'
export const MARK_ALL_VIEWED = 'alerts/MARK_ALL_VIEWED'
export const SET_VIEWED = 'alerts/SET_VIEWED'

export const MARK_VIEWED_WITH_RELATED_BANNER = 'alerts/MARK_VIEWED_WITH_RELATED_BANNER'
/** Marks the message of a notification that the user has followed, and the banner that tells the same. */
export const markViewedWithRelatedBanner = createPlainAction<PushMessageData>(
  MARK_VIEWED_WITH_RELATED_BANNER,
)
