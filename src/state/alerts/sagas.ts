import type {SagaIterator} from 'redux-saga'
import {call, put, select, takeEvery, takeLatest} from 'redux-saga/effects'

import {nullIfItFails} from '@/platform/logger/nullIfItFails'
import {push} from '@/platform/push/push'

import {LOGGED_OUT} from '../authentication/actions'
import {selectIsSignedIn} from '../authorization/selectors'
import {addViewedAlert} from '../banners/actions'
import {getMessageId, getVehicleId} from '../firebaseMessaging/followedMessage'
import {REHYDRATED} from '../persistence/actions'
import {error, type StatusAction, success} from '../requests/actions'
import type {ChangeMeta} from '../requests/change'
import {
  BULK_FETCH_VEHICLES,
  FETCH_UNVIEWED_MESSAGES_COUNT,
  FETCH_VEHICLE,
  REMOVE_VEHICLES,
} from '../vehicles/actions'
import {countAllUnviewed} from '../vehicles/selectors'
import {
  ARCHIVE_ALERTS,
  bulkFetchAlertsForAlertsScreen,
  type ChangedAlerts,
  DELETE_ALERT,
  DELETE_ALERTS,
  DELETE_ALL_ALERTS,
  MARK_ALL_VIEWED,
  MARK_VIEWED_WITH_RELATED_BANNER,
  markViewed,
  type markViewedWithRelatedBanner,
  UNARCHIVE_ALERT,
  UNARCHIVE_ALERTS,
} from './actions'

/** Actions that change the number of unread messages. */
const CHANGES_OF_COUNT = [
  REHYDRATED,
  MARK_ALL_VIEWED,
  error(MARK_ALL_VIEWED),
  ...[FETCH_UNVIEWED_MESSAGES_COUNT, FETCH_VEHICLE, BULK_FETCH_VEHICLES].map(success),
  REMOVE_VEHICLES,
  LOGGED_OUT,
]

export function* alertsSagas(): SagaIterator<void> {
  yield takeEvery(MARK_VIEWED_WITH_RELATED_BANNER, markFollowedMessage)
  yield takeLatest(CHANGES_OF_COUNT, showCountOnIcon)
  yield takeEvery(
    [
      ...[ARCHIVE_ALERTS, UNARCHIVE_ALERT, UNARCHIVE_ALERTS],
      ...[DELETE_ALERT, DELETE_ALERTS, DELETE_ALL_ALERTS],
    ].map(success),
    fetchChangedLists,
  )
}

/** A list that was emptied may go on further down, and a fetch under way may bring back what the service has cleared
 * with the rest of a tab. */
function* fetchChangedLists({meta}: StatusAction<unknown, ChangeMeta<ChangedAlerts>>) {
  const {vehicleId} = meta!.changed[0]!
  yield put(bulkFetchAlertsForAlertsScreen({vehicleId}))
}

/** The banner about the same event may not be loaded yet, so the message is kept. */
function* markFollowedMessage({
  payload: message,
}: ReturnType<typeof markViewedWithRelatedBanner>): SagaIterator<void> {
  const messageId = getMessageId(message!)
  // The user may have opened the notification after the session ended.
  const isSignedIn: boolean = yield select(selectIsSignedIn)
  if (messageId && isSignedIn) {
    yield put(markViewed({messageIds: [messageId], vehicleId: getVehicleId(message!)}))
  }
  yield put(addViewedAlert({message: message!}))
}

function* showCountOnIcon(): SagaIterator<void> {
  const count: number = yield select(countAllUnviewed)
  yield call(nullIfItFails, () => push.showCount(count))
}
