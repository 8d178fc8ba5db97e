import {put, takeEvery} from 'redux-saga/effects'

import {addViewedAlert} from '../banners/actions'
import {getMessageId} from '../firebaseMessaging/followedMessage'
import {
  MARK_VIEWED_WITH_RELATED_BANNER,
  markViewed,
  type markViewedWithRelatedBanner,
} from './actions'

export function* alertsSagas() {
  yield takeEvery(MARK_VIEWED_WITH_RELATED_BANNER, markFollowedMessage)
}

/** Which banner tells the same can only be said once the banners are there, so the message is kept. */
function* markFollowedMessage({payload: message}: ReturnType<typeof markViewedWithRelatedBanner>) {
  const messageId = getMessageId(message!)
  if (messageId) yield put(markViewed({messageIds: [messageId]}))
  yield put(addViewedAlert({message: message!}))
}
