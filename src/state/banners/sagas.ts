import type {SagaIterator} from 'redux-saga'
import {call, put, select, takeEvery} from 'redux-saga/effects'

import {whenInFront} from '../appState/whenInFront'
import {selectIsSignedIn} from '../authorization/selectors'
import {RETURNED} from '../realtime/actions'
import {success} from '../requests/actions'
import type {RootState} from '../rootReducer'
import {takeLatestValueChange} from '../valueChanges'
import {
  ADD_VIEWED_ALERT,
  type addViewedAlert,
  FETCH_BANNERS,
  fetchBanners,
  markViewed,
  pruneBannerStates,
  resetBanners,
} from './actions'
import {findBannerOfAlert} from './findBannerOfAlert'
import type {BannersState} from './reducer'

const selectBanners = ({banners}: RootState) => banners

/** Fetches the user's banners, and marks those whose event the user has already looked at. */
export function* bannersSagas(): SagaIterator<void> {
  yield whenInFront(fetchUnviewed)
  yield takeEvery(RETURNED, fetchUnviewed)
  yield takeEvery(success(FETCH_BANNERS), decideWhatToShow)
  yield takeEvery(ADD_VIEWED_ALERT, markBannerOfAlert)
  yield takeLatestValueChange(selectIsSignedIn, function* (isSignedIn, wasSignedIn) {
    if (wasSignedIn && !isSignedIn) yield put(resetBanners())
    // Signing in does not rebuild the screens that are there by then.
    if (wasSignedIn === false && isSignedIn) yield call(fetchUnviewed)
  })
}

function* fetchUnviewed(): SagaIterator<void> {
  const isSignedIn: boolean = yield select(selectIsSignedIn)
  if (isSignedIn) yield put(fetchBanners({viewed: false}))
}

function* decideWhatToShow(): SagaIterator<void> {
  yield put(pruneBannerStates())
  const {data, viewedAlerts}: BannersState = yield select(selectBanners)
  const messageIds = viewedAlerts.flatMap(alert => {
    const messageId = findBannerOfAlert(alert, data)
    // A banner that is not listed was marked before.
    return messageId && data?.[messageId]?.viewed === false ? [messageId] : []
  })
  if (messageIds.length > 0) yield put(markViewed({messageIds}))
}

/** The user may open a notification before the banners are loaded, or before he has signed in. */
function* markBannerOfAlert({payload}: ReturnType<typeof addViewedAlert>): SagaIterator<void> {
  const isSignedIn: boolean = yield select(selectIsSignedIn)
  if (!isSignedIn) return
  const {data}: BannersState = yield select(selectBanners)
  const messageId = findBannerOfAlert(payload!.message, data)
  if (messageId) yield put(markViewed({messageIds: [messageId]}))
}
