import {difference} from 'es-toolkit'
import {call, race, select, take, takeEvery} from 'redux-saga/effects'

import {LOGGED_OUT} from '../authentication/actions'
import type {RootState} from '../rootReducer'
import {type Action, error, type RequestErrorPayload, type StatusAction, success} from './actions'
import {type ChangeAction, findAcceptedPart, isChange} from './change'
import {isUnanswered, readStatuses} from './errorPayload'
import {performUntilAnswered} from './perform'

export function* watchChanges() {
  yield takeEvery(isChange, followChange)
}

function* followChange(change: ChangeAction) {
  const {outcome}: {outcome?: StatusAction<RequestErrorPayload>} = yield race({
    outcome: take(({meta}: {type: string; meta?: {action?: Action}}) => meta?.action === change),
    // After a sign-out, nobody needs the outcome.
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
  const state: RootState = yield select()
  yield race([call(performUntilAnswered, () => fetchAgain(state)), take(LOGGED_OUT)])
}

/** Whether the stored records may be out of date: the outcome of the change is unknown, or the record is gone. */
const isOutdated = (failure: RequestErrorPayload = {}) =>
  failure.config === undefined || isUnanswered(failure) || readStatuses(failure).includes(404)
