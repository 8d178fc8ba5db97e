import type {SagaIterator} from 'redux-saga'
import {call, takeEvery} from 'redux-saga/effects'

import {sendScreenView} from '@/platform/analytics/analytics'
import {nullIfItFails} from '@/platform/logger/nullIfItFails'

import {LOG_SCREEN_VIEW, type logScreenView} from './actions'

/** Reports each view of a screen to the analytics service. */
export function* screenViewSagas(): SagaIterator<void> {
  yield takeEvery(LOG_SCREEN_VIEW, function* ({payload}: ReturnType<typeof logScreenView>) {
    yield call(nullIfItFails, () => sendScreenView(payload!))
  })
}
