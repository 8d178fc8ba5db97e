import type {SagaIterator} from 'redux-saga'
import {call, takeEvery} from 'redux-saga/effects'

import {sendScreenView} from '@/platform/analytics/analytics'
import {unlessItFails} from '@/platform/logger/unlessItFails'

import {LOG_SCREEN_VIEW, type logScreenView} from './actions'

/** Reports each view of a screen to the analytics service. */
export function* screenViewSagas(): SagaIterator<void> {
  yield takeEvery(LOG_SCREEN_VIEW, function* ({payload}: ReturnType<typeof logScreenView>) {
    yield call(unlessItFails, () => sendScreenView(payload!))
  })
}
