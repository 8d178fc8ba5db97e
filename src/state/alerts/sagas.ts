import type {SagaIterator} from 'redux-saga'
import {call, put, select, takeEvery, takeLatest} from 'redux-saga/effects'

import {nullIfItFails} from '@/platform/logger/nullIfItFails'
import {push} from '@/platform/push/push'

import {LOGGED_OUT} from '../authentication/actions'
import {selectIsSignedIn} from '../authorization/selectors'
import {addViewedAlert} from '../banners/actions'
import {getMessageId, getVehicleId} from '../firebaseMessaging/followedMessage'
import {REHYDRATED} from '../persistence/actions'
import {type ActionOf, error, success} from '../requests/actions'
import {
  BULK_FETCH_VEHICLES,
  FETCH_UNVIEWED_MESSAGES_COUNT,
  FETCH_VEHICLE,
  REMOVE_VEHICLES,
} from '../vehicles/actions'
import {countAllUnviewed} from '../vehicles/selectors'
import {
  archiveAlerts,
  bulkFetchAlertsForAlertsScreen,
  deleteAlert,
  deleteAlerts,
  deleteAllAlerts,
  MARK_ALL_VIEWED,
  MARK_VIEWED_WITH_RELATED_BANNER,
  markViewed,
  type markViewedWithRelatedBanner,
  unarchiveAlert,
  unarchiveAlerts,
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

/** Actions that take notifications out of a list. */
const REMOVALS = [
  success(archiveAlerts),
  success(unarchiveAlert),
  success(unarchiveAlerts),
  success(deleteAlert),
  success(deleteAlerts),
  success(deleteAllAlerts),
]

export function* alertsSagas(): SagaIterator<void> {
  yield takeEvery(MARK_VIEWED_WITH_RELATED_BANNER, markFollowedMessage)
  yield takeLatest(CHANGES_OF_COUNT, showCountOnIcon)
  yield takeEvery(
    REMOVALS.map(({is}) => is),
    fetchChangedLists,
  )
}

/** A list that was emptied may go on further down, and a fetch under way may bring back what the service has cleared
 * with the rest of a tab. */
function* fetchChangedLists({meta}: ActionOf<(typeof REMOVALS)[number]>) {
  const {vehicleId} = meta.changed[0]!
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
