import {put, take} from 'redux-saga/effects'

import type {Action, StatusAction} from './actions'

/** Sends a request from within a task, and answers with its outcome. */
export function* perform<Payload>(request: Action) {
  yield put(request)
  const outcome: StatusAction<Payload> = yield take(
    ({meta}: {type: string; meta?: {action?: Action}}) => meta?.action === request,
  )
  return outcome
}
