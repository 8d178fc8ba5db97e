import type {SagaIterator} from 'redux-saga'
import {call, takeLatest} from 'redux-saga/effects'

import {LAUNCHED} from '@/state/app/actions'
import {ROUTE} from '@/state/router/actions'

import {reconstructOnColdStart} from './coldStart'
import {watchHistory} from './history'
import {matchRoute} from './matchRoute'
import {watchPushMessages} from './pushMessages'
import {watchReconstruct} from './reconstruct'

export function* routerSagas(): SagaIterator<void> {
  yield takeLatest(LAUNCHED, reconstructOnColdStart)
  yield takeLatest(ROUTE, matchRoute)
  yield call(watchHistory)
  yield call(watchReconstruct)
  yield call(watchPushMessages)
}
