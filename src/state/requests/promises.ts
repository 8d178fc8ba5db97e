import {call, cancelled, put, takeEvery} from 'redux-saga/effects'

import {Logger} from '@/platform/logger/Logger'

import {type Action, createStatusAction, hasPayloadField} from './actions'
import {toErrorPayload} from './errorPayload'
import {createRunningTasks} from './runningTasks'

/** An operation of the phone or of an outside service, started when the action is created. */
export type PromiseAction<Result = unknown> = Action<
  {promise: Promise<Result> & {cancel?: () => void}},
  {
    /** False: a newer action of the type does not cancel this one. */
    takeLatest?: boolean
  }
>

/** The message of operations that the user has cancelled, which is not a failure. */
export const CANCELLED = 'Cancelled'

const operations = createRunningTasks()

const isPromiseAction = (action: {type: string}): action is PromiseAction =>
  hasPayloadField(action, 'promise')

export function* watchPromises() {
  yield takeEvery(isPromiseAction, startWaiting)
}

function* startWaiting(action: PromiseAction) {
  if (action.meta?.takeLatest !== false) yield* operations.cancelLatest(action.type)
  yield* operations.start(action.type, action, fulfillPromise)
}

function* fulfillPromise(action: PromiseAction) {
  const {promise} = action.payload!
  try {
    const result: unknown = yield call(() => promise)
    yield put(createStatusAction('SUCCESS', {action, payload: result}))
  } catch (failure) {
    const payload = toErrorPayload(failure)
    yield put(createStatusAction('ERROR', {action, payload}))
    if (payload.message !== CANCELLED) Logger.error(failure)
  } finally {
    const isCancelled: boolean = yield cancelled()
    if (isCancelled) {
      promise.cancel?.()
      yield put(createStatusAction('ABORT', {action}))
    }
  }
}
