import type {SagaIterator} from 'redux-saga'
import {takeLatest} from 'redux-saga/effects'

import {LAUNCHED} from '@/state/app/actions'
import {ROUTE} from '@/state/router/actions'

import {reconstructOnColdStart} from './coldStart'
import {watchEarlyLinks} from './earlyLinks'
import {watchHistory} from './history'
import {matchRoute} from './matchRoute'
import {watchPushMessages} from './pushMessages'
import {watchReconstruct} from './reconstruct'

export function* routerSagas(): SagaIterator<void> {
  yield takeLatest(LAUNCHED, reconstructOnColdStart)
  yield takeLatest(ROUTE, matchRoute)
  yield* watchHistory()
  yield* watchReconstruct()
  yield* watchEarlyLinks()
  yield* watchPushMessages()
}
