import type {SagaIterator} from 'redux-saga'
import {call, type ForkEffect, takeLatest} from 'redux-saga/effects'

import {RECONSTRUCTED} from '../router/actions'
import {onAppStateChange} from './onAppStateChange'

/** Runs a task once the first screens are there, and whenever the user comes back to the application. Each run
 * ends the one before. */
export const whenInFront = (task: () => SagaIterator<void>): ForkEffect =>
  takeLatest(RECONSTRUCTED, function* (): SagaIterator<void> {
    yield call(task)
    yield call(
      onAppStateChange('active', function* (state) {
        if (state === 'active') yield call(task)
      }),
    )
  })
