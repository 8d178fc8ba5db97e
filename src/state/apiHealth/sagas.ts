import {eventChannel, type Task} from 'redux-saga'
import {cancel, delay, fork, put, take, takeLatest} from 'redux-saga/effects'

import {appState} from '@/platform/appState/appState'
import type {ApplicationState} from '@/platform/appState/appState.types'

import {type Action, aborted, error, success} from '../requests/actions'
import {HTTP_TIMEOUT} from '../requests/httpClient'
import {RECONSTRUCTED} from '../router/actions'
import {PING, ping} from './actions'

/** Checks regularly whether the service can be reached, while the application is in front. */
export function* watchServiceHealth() {
  yield takeLatest(RECONSTRUCTED, probeWhileActive)
}

function* probeWhileActive() {
  const changes = eventChannel(appState.onChange)
  try {
    // The application has just been rebuilt, so it is in front.
    let state: ApplicationState = 'active'
    while (true) {
      const probing: Task | null = state === 'active' ? yield fork(keepProbing) : null
      state = yield take(changes)
      if (probing) yield cancel(probing)
    }
  } finally {
    changes.close()
  }
}

function* keepProbing() {
  while (true) {
    yield delay(200)
    const probe = ping()
    yield put(probe)
    yield take(
      ({type, meta}: {type: string; meta?: {action?: Action}}) =>
        type === success(PING) ||
        type === error(PING) ||
        // A probe that was aborted with all other requests gets no answer.
        (type === aborted(PING) && meta?.action === probe),
    )
    yield delay(HTTP_TIMEOUT)
  }
}
