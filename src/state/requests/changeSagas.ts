/*
 * Waits for the outcome of every change that is dispatched. On an error, the items that were not
 * accepted go to its onFailure, and if the stored records may be outdated, fetchAgain supplies the
 * requests that read them anew.
 */
import {difference} from 'es-toolkit'
import {call, select, take, takeEvery} from 'redux-saga/effects'

import type {Action, RequestErrorPayload, StatusAction} from './actions'
import {type ChangeAction, findAcceptedPart, isChange} from './change'
import {isUnanswered, readStatuses} from './errorPayload'
import {outcomeReader} from './outcomes'
import {performUntilAnswered} from './perform'
import {untilSignOut} from './session'
import type {StoreState} from './storeState'

export function* watchChanges() {
  // After a sign-out, nobody needs the outcome.
  yield takeEvery(isChange, change => untilSignOut(followChange, change))
}

function* followChange(change: ChangeAction) {
  const toOutcome = outcomeReader(change)
  const status: StatusAction<RequestErrorPayload> = yield take(
    ({meta}: {type: string; meta?: {action?: Action}}) => meta?.action === change,
  )
  const outcome = toOutcome(status)
  if (outcome.kind === 'success') return

  const {changed, onFailure, fetchAgain} = change.meta
  if (outcome.kind === 'error') {
    // Compared by identity: if a batch of three has only its second item refused, the first and
    // third are accepted and onFailure gets the second.
    const accepted = findAcceptedPart(change, status)?.meta.changed ?? []
    onFailure?.(difference(changed, accepted), outcome.error)
  }
  // A status without a payload counts as outdated too, so this may fetch where onFailure was not
  // called.
  if (!fetchAgain || !isOutdated(status.payload)) return
  const state: StoreState = yield select()
  yield call(performUntilAnswered, () => fetchAgain(state))
}

/** Whether the stored records may be out of date: the outcome of the change is unknown, or the record is gone. */
const isOutdated = (failure: RequestErrorPayload = {}) =>
  failure.config === undefined || isUnanswered(failure) || readStatuses(failure).includes(404)
