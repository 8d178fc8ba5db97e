/*
 * Turns each request action into a task that sends it and ends in one SUCCESS, ERROR or ABORT
 * action, and clears successes and errors once they have been dispatched. `startRequest` settles
 * what happens to a running task with the same identifier, then `performRequest` waits for earlier
 * changes of the same records, sends and reports. The running tasks are shared by the whole
 * module: aborts, waiting changes and the check for unfinished changes all read them.
 */
import type {Task} from 'redux-saga'
import {all, call, cancelled, put, takeEvery} from 'redux-saga/effects'

import {Logger} from '@/platform/logger/Logger'

import {
  ABORT,
  ABORT_PENDING_REQUESTS,
  type Action,
  type abort,
  createStatusAction,
  error,
  isRequestAction,
  type RequestAction,
  type ResponsePayload,
  type StatusAction,
  success,
} from './actions'
import {isBatchAccepted} from './batch'
import {isChange, sharesRecord} from './change'
import {watchChanges} from './changeSagas'
import {readConnection} from './connection'
import {createClearErrorAction, createClearSuccessAction} from './createSlice'
import {toErrorPayload} from './errorPayload'
import {HttpFailure, httpClient} from './httpClient'
import {watchOutcomes} from './outcomes'
import {watchPromises} from './promises'
import {createRunningTasks} from './runningTasks'
import {type Answer, sendRequest} from './sendRequest'
import {countSessions, readToken, untilSignOut, watchForSignOut} from './session'

const requests = createRunningTasks()

/** The newest request task of each identifier. */
export const getPendingRequestTasks = () => requests.latest

export function* asyncRequestSagas() {
  yield all([
    call(countSessions),
    call(watchPromises),
    call(watchChanges),
    call(watchOutcomes),
    takeEvery(isRequestAction, startRequest),
    takeEvery(hasStatus(success), clearSuccess),
    takeEvery(hasStatus(error), clearError),
    takeEvery(ABORT_PENDING_REQUESTS, abortRunningRequests),
    takeEvery(ABORT, abortRequest),
  ])
}

function* startRequest(action: RequestAction) {
  const {requestTaskIdentifier, requestTaskStrategy} = action.meta ?? {}
  // For example, type 'cars/FETCH' with url '/cars' gives 'cars/FETCH/cars'. Data and method are
  // not part of it, so requests that differ in these alone replace each other by default.
  const identifier = requestTaskIdentifier || `${action.type}${action.payload!.request.url}`

  if (requestTaskStrategy === 'takeLeading' && requests.latest.has(identifier)) {
    yield put(createStatusAction('ABORT', {action}))
    return
  }
  // Has to precede `start`, which files the new task under the same key.
  if (requestTaskStrategy !== 'takeEvery') yield* requests.cancelLatest(identifier)
  // Collected before this action joins the list, or it would wait for itself.
  const earlier = requests.find(other => sharesRecord(other, action))
  yield* requests.start(identifier, action, () => performRequest(action, earlier))
}

function* abortRequest({payload}: ReturnType<typeof abort>) {
  yield* requests.cancelLatest(payload!.requestTaskIdentifier)
}

function* abortRunningRequests() {
  yield* requests.cancelAll(action => (action as RequestAction).meta?.mustArrive === true)
}

function* performRequest(action: RequestAction, earlier: readonly Task[]) {
  const {request} = action.payload!
  const aborter = new AbortController()
  // Read once, before any waiting, so that further attempts go out with the token of the session
  // in which the request began.
  const {token} = readConnection()
  // Headers of the request come last and win over the session's token.
  const headers = {...(token && {authorization: token}), ...request.headers}
  let arrival: Promise<unknown> | undefined

  const end = (answer: Answer | undefined) =>
    put(
      answer
        ? createStatusAction(answer.status, {action, payload: answer.payload})
        : createStatusAction('ABORT', {action}),
    )
  const fail = (failure: unknown): Answer => {
    if (!(failure instanceof HttpFailure)) Logger.error(failure)
    return {status: 'ERROR', payload: toErrorPayload(failure)}
  }
  function* send(timeout = request.timeout): Generator<unknown, Answer> {
    try {
      const answering = httpClient({...request, headers, timeout, signal: aborter.signal})
      // Follows the latest attempt and never rejects, so waiting for it after a sign-out cannot
      // fail.
      arrival = answering.catch(() => {})
      const payload = (yield answering) as ResponsePayload
      // The client delivers a 207 as a success, though single items may have been refused.
      const isRefused = payload.status === 207 && !isBatchAccepted(request, payload)
      return {status: isRefused ? 'ERROR' : 'SUCCESS', payload}
    } catch (failure) {
      return fail(failure)
    }
  }
  function* work(): Generator<unknown, Answer> {
    // Waits through promises: joining the tasks would cancel this one together with them.
    if (earlier.length > 0) yield call(() => Promise.all(earlier.map(task => task.toPromise())))
    return yield* sendRequest(action, send)
  }

  try {
    const answer = yield* token === null ? untilOutrun(action, work) : untilSignOut(work)
    // What was sent before a sign-out still arrives, and later changes of the same records wait for it.
    if (!answer) yield call(() => arrival)
    // A reducer that throws on the success makes this step throw too. The catch below then reports
    // an ERROR for the same request.
    yield end(answer)
  } catch (failure) {
    yield end(fail(failure))
  } finally {
    // This block also runs after a normal end, where the outcome has already been dispatched. Only
    // a cancelled task still owes its ABORT.
    const isAborted: boolean = yield cancelled()
    if (isAborted) {
      aborter.abort()
      yield put(createStatusAction('ABORT', {action}))
    }
  }
}

/** Sends a request while nobody is signed in. Of several sign-ins, only the first to succeed counts, even if its user
 * has left by then: a registration still arrives when its screen is gone. */
function* untilOutrun({meta}: RequestAction, work: () => Generator<unknown, Answer>) {
  // Must begin before the request is sent: somebody may sign in and out again while it is under
  // way, and then the token is null both before and after.
  const hasSignedOut = watchForSignOut()
  const answer = yield* work()
  const isSignedIn = readConnection().token !== null
  // An answer without a token, or a request with `updateAuthToken: false`, signs nobody in and is
  // kept in any case.
  const signsIn = meta?.updateAuthToken !== false && readToken(answer.payload) !== undefined
  return signsIn && (isSignedIn || hasSignedOut()) ? undefined : answer
}

/** Whether a change made by the user would be lost if he left now. */
export const isChangeUnderWay = () =>
  requests.find(action => isChange(action) && !action.meta.isUnasked).length > 0

/**
 * Compares with the type of the request in `meta.action`, so one watcher serves all requests:
 * 'cars/FETCH_SUCCESS' matches if that request is a 'cars/FETCH'.
 */
const hasStatus =
  (toType: (type: string) => string) =>
  ({type, meta}: {type: string; meta?: {action?: Action}}) =>
    meta?.action !== undefined && type === toType(meta.action.type)

/** An outcome is removed from its slice as soon as the store's listeners have seen it. */
function* clearSuccess({meta}: StatusAction) {
  const {action} = meta!
  yield put(createClearSuccessAction(action.type)(action))
}

function* clearError({meta}: StatusAction) {
  const {action} = meta!
  yield put(createClearErrorAction(action.type)(action))
}
