import {difference} from 'es-toolkit'
import {call, race, take, takeEvery} from 'redux-saga/effects'

import {LOGGED_OUT} from '../authentication/actions'
import {
  type Action,
  type BatchResponseItem,
  error,
  type RequestErrorPayload,
  type StatusAction,
  success,
} from './actions'
import {type ChangeAction, findAcceptedPart, isChange} from './change'
import {performUntilAnswered} from './perform'

export function* watchChanges() {
  yield takeEvery(isChange, followChange)
}

function* followChange(change: ChangeAction) {
  const {outcome}: {outcome?: StatusAction<RequestErrorPayload>} = yield race({
    outcome: take(({meta}: {type: string; meta?: {action?: Action}}) => meta?.action === change),
    // What becomes of it concerns nobody any more.
    end: take(LOGGED_OUT),
  })
  if (!outcome || outcome.type === success(change.type)) return

  const {changed, onFailure, fetchAgain} = change.meta
  const {payload} = outcome
  if (outcome.type === error(change.type)) {
    const accepted = findAcceptedPart(change, outcome)?.meta.changed ?? []
    onFailure?.(difference(changed, accepted), payload!)
  }
  if (!fetchAgain || !isOutdated(payload)) return
  yield race([call(performUntilAnswered, fetchAgain), take(LOGGED_OUT)])
}

/** Whether what is stored may differ from what the service has: without an answer nobody knows, and a record
 * that was not found has gone. */
function isOutdated({response, status, data}: RequestErrorPayload = {}) {
  const codes =
    status === 207
      ? (data as BatchResponseItem[]).map(({statusCode}) => statusCode)
      : [response?.status]
  return codes.some(code => code === undefined || code === 404)
}
