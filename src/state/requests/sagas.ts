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
  type RequestErrorPayload,
  type ResponsePayload,
  type StatusAction,
  success,
} from './actions'
import {changeWhatWasMade} from './attempts'
import {isBatchAccepted} from './batch'
import {sharesRecord} from './change'
import {watchChanges} from './changeSagas'
import {createClearErrorAction, createClearSuccessAction} from './createSlice'
import {toErrorPayload} from './errorPayload'
import {HttpFailure, httpClient} from './httpClient'
import {watchPromises} from './promises'
import {createRunningTasks} from './runningTasks'

const requests = createRunningTasks()

/** The newest request task of each identifier. */
export const getPendingRequestTasks = () => requests.latest

/** Grows whenever a session ends. */
let endedSessions = 0

export function* asyncRequestSagas() {
  yield all([
    call(watchPromises),
    call(watchChanges),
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

  const answer = (status: 'SUCCESS' | 'ERROR', payload: ResponsePayload | RequestErrorPayload) => {
    // What was to arrive has arrived. Its answer would bring back the session, or what it knew.
    const isOfEndedSession = 'authorization' in headers && sentIn !== endedSessions
    return put(
      isOfEndedSession
        ? createStatusAction('ABORT', {action})
        : createStatusAction(status, {action, payload}),
    )
  }

  try {
    // Joining them would end this one too, if one of them is cancelled.
    if (earlier.length > 0) yield call(() => Promise.all(earlier.map(task => task.toPromise())))
    const known = yield* changeWhatWasMade(action)
    if (known) {
      yield answer(known.status, known.payload)
      return
    }
    const response: ResponsePayload = yield call(httpClient, {
      ...request,
      headers,
      signal: aborter.signal,
    })
    if (response.status === 207 && !isBatchAccepted(request, response)) {
      yield answer('ERROR', response)
    } else {
      yield answer('SUCCESS', response)
    }
  } catch (failure) {
    if (!(failure instanceof HttpFailure)) Logger.error(failure)
    yield answer('ERROR', toErrorPayload(failure))
  } finally {
    const isAborted: boolean = yield cancelled()
    if (isAborted) {
      aborter.abort()
      yield put(createStatusAction('ABORT', {action}))
    }
  }
}

const hasStatus =
  (toType: (type: string) => string) =>
  ({type, meta}: {type: string; meta?: {action?: Action}}) =>
    meta?.action !== undefined && type === toType(meta.action.type)

/** Outcomes are moments, not lasting states: each is taken out of its slice right after it was told. */
function* clearSuccess({meta}: StatusAction) {
  const {action} = meta!
  yield put(createClearSuccessAction(action.type)(action))
}

function* clearError({meta}: StatusAction) {
  const {action} = meta!
  yield put(createClearErrorAction(action.type)(action))
}
