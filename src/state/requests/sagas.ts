import type {Task} from 'redux-saga'
import {all, call, cancelled, put, select, takeEvery} from 'redux-saga/effects'

import {Logger} from '@/platform/logger/Logger'

import {LOGGED_OUT} from '../authentication/actions'
import {selectAuthorizationToken} from '../authorization/selectors'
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
import {createClearErrorAction, createClearSuccessAction} from './createSlice'
import {toErrorPayload} from './errorPayload'
import {HttpFailure, httpClient} from './httpClient'
import {watchOutcomes} from './outcomes'
import {watchPromises} from './promises'
import {createRunningTasks} from './runningTasks'
import {type Answer, sendRequest} from './sendRequest'

const requests = createRunningTasks()

/** The newest request task of each identifier. */
export const getPendingRequestTasks = () => requests.latest

/** Counts the sessions that have ended. */
let endedSessions = 0

export function* asyncRequestSagas() {
  yield all([
    call(watchPromises),
    call(watchChanges),
    call(watchOutcomes),
    takeEvery(isRequestAction, startRequest),
    takeEvery(hasStatus(success), clearSuccess),
    takeEvery(hasStatus(error), clearError),
    takeEvery(ABORT_PENDING_REQUESTS, abortRunningRequests),
    takeEvery(ABORT, abortRequest),
    takeEvery(LOGGED_OUT, () => {
      endedSessions += 1
    }),
  ])
}

function* startRequest(action: RequestAction) {
  const {requestTaskIdentifier, requestTaskStrategy} = action.meta ?? {}
  const identifier = requestTaskIdentifier || `${action.type}${action.payload!.request.url}`

  if (requestTaskStrategy === 'takeLeading' && requests.latest.has(identifier)) {
    yield put(createStatusAction('ABORT', {action}))
    return
  }
  if (requestTaskStrategy !== 'takeEvery') yield* requests.cancelLatest(identifier)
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
  const token: string | null = yield select(selectAuthorizationToken)
  const headers = {...(token && {authorization: token}), ...request.headers}
  const sentIn = endedSessions

  const end = ({status, payload}: Answer) => {
    // A request that outlives its session has done its work. Its answer would restore data of the ended
    // session.
    const isOfEndedSession = 'authorization' in headers && sentIn !== endedSessions
    return put(
      isOfEndedSession
        ? createStatusAction('ABORT', {action})
        : createStatusAction(status, {action, payload}),
    )
  }
  const fail = (failure: unknown): Answer => {
    if (!(failure instanceof HttpFailure)) Logger.error(failure)
    return {status: 'ERROR', payload: toErrorPayload(failure)}
  }
  function* send(timeout = request.timeout): Generator<unknown, Answer> {
    try {
      const payload: ResponsePayload = yield call(httpClient, {
        ...request,
        headers,
        timeout,
        signal: aborter.signal,
      })
      const isRefused = payload.status === 207 && !isBatchAccepted(request, payload)
      return {status: isRefused ? 'ERROR' : 'SUCCESS', payload}
    } catch (failure) {
      return fail(failure)
    }
  }

  try {
    // Waits through promises: joining the tasks would cancel this one together with them.
    if (earlier.length > 0) yield call(() => Promise.all(earlier.map(task => task.toPromise())))
    yield end(yield* sendRequest(action, send))
  } catch (failure) {
    yield end(fail(failure))
  } finally {
    const isAborted: boolean = yield cancelled()
    if (isAborted) {
      aborter.abort()
      yield put(createStatusAction('ABORT', {action}))
    }
  }
}

/** Whether a change made by the user would be lost if he left now. */
export const isChangeUnderWay = () =>
  requests.find(action => isChange(action) && !action.meta.isUnasked).length > 0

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
