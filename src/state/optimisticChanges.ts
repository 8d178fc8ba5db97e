import {put, race, take, takeEvery} from 'redux-saga/effects'

import {LOGGED_OUT} from './authentication/actions'
import {
  type Action,
  aborted,
  error,
  isRequestAction,
  type RequestAction,
  type RequestConfig,
  type RequestErrorPayload,
  type StatusAction,
} from './requests/actions'

interface OptimisticChange {
  /** What is changed, such as a record's id: later changes of the same thing build on this one. */
  subject: string
  /** Shows the change in the store, where the request's own reducers do not. */
  apply?: readonly Action[]
  /** Puts back what was there before. */
  restore: readonly Action[]
  onFailure?: (failure: RequestErrorPayload) => void
}

type OptimisticRequest = RequestAction<{optimistic: OptimisticChange}>

/** Has a request's change shown before the service has answered, and taken back if it fails. That does
 * not depend on the screen it was made on, which may be gone by then. The request can be followed like
 * any other. */
export const optimistically = <Request extends Action<{request: RequestConfig}>>(
  request: Request,
  change: OptimisticChange,
) => ({
  ...request,
  // The user has seen it done.
  meta: {...request.meta, mustArrive: true, optimistic: change},
})

interface Unanswered {
  restore: readonly Action[]
}

export function* optimisticChangeSagas() {
  const unanswered = new Map<string, Unanswered[]>()

  yield takeEvery(isOptimistic, function* (request: OptimisticRequest) {
    const {subject, apply = [], restore, onFailure} = request.meta!.optimistic
    const change: Unanswered = {restore}
    unanswered.set(subject, [...(unanswered.get(subject) ?? []), change])
    for (const action of apply) yield put(action)

    const {outcome}: {outcome?: StatusAction<RequestErrorPayload>} = yield race({
      outcome: take(({meta}: AnyAction) => meta?.action === request),
      end: take(LOGGED_OUT),
    })

    const changes = unanswered.get(subject) ?? []
    const next = changes[changes.indexOf(change) + 1]
    const others = changes.filter(other => other !== change)
    if (others.length > 0) unanswered.set(subject, others)
    else unanswered.delete(subject)

    const hasFailed = outcome?.type === error(request.type)
    // A later change is on show. Should it fail too, what was there before both comes back.
    if (next && (hasFailed || outcome?.type === aborted(request.type)))
      next.restore = change.restore
    else if (hasFailed) for (const action of change.restore) yield put(action)
    if (hasFailed) onFailure?.(outcome!.payload!)
  })
}

interface AnyAction {
  type: string
  payload?: unknown
  meta?: {action?: unknown; optimistic?: unknown}
}

const isOptimistic = (action: AnyAction): action is OptimisticRequest =>
  isRequestAction(action) && action.meta?.optimistic !== undefined
