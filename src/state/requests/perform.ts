import {all, call, put, take} from 'redux-saga/effects'

import type {Action, StatusAction} from './actions'
import {isWorthRetrying} from './errorPayload'
import {isSignOfLife, type OutcomeOf, outcomeReader} from './outcomes'
import {untilSignOut} from './session'

/** Sends a request from a task, and returns its outcome. */
export function* perform<Asked extends Action>(
  request: Asked,
): Generator<unknown, OutcomeOf<Asked>> {
  const toOutcome = outcomeReader(request)
  yield put(request)
  const status: StatusAction = yield take(
    ({meta}: {type: string; meta?: {action?: Action}}) => meta?.action === request,
  )
  return toOutcome(status)
}

/** Fetches data that no screen would fetch again: repeated until all requests are answered, whenever the
 * service can be reached, or until the user signs out. */
export const performUntilAnswered = (createRequests: () => readonly Action[]) =>
  untilSignOut(repeatUntilAnswered, createRequests)

function* repeatUntilAnswered(createRequests: () => readonly Action[]) {
  while (true) {
    const outcomes: OutcomeOf<Action>[] = yield all(
      createRequests().map(request => call(perform, request)),
    )
    if (outcomes.every(isSettled)) return
    yield take(isSignOfLife)
  }
}

/** An aborted request was replaced by another of its kind, or by new screens that fetch what they show. */
const isSettled = (outcome: OutcomeOf<Action>) =>
  outcome.kind !== 'error' || !isWorthRetrying(outcome.error)
