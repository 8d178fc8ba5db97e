import {all, call, put, take} from 'redux-saga/effects'

import {PING} from '../apiHealth/actions'
import {type Action, error, type RequestErrorPayload, type StatusAction, success} from './actions'
import {mayPass} from './errorPayload'

/** Sends a request from within a task, and answers with its outcome. */
export function* perform<Payload>(request: Action) {
  yield put(request)
  const outcome: StatusAction<Payload> = yield take(
    ({meta}: {type: string; meta?: {action?: Action}}) => meta?.action === request,
  )
  return outcome
}

/** Reads what no screen would ask for once more: until all is answered, with each sign of life from the service. */
export function* performUntilAnswered(createRequests: () => readonly Action[]) {
  while (true) {
    const outcomes: StatusAction<RequestErrorPayload>[] = yield all(
      createRequests().map(request => call(perform, request)),
    )
    if (outcomes.every(isSettled)) return
    yield take(success(PING))
  }
}

/** One that was aborted has made way for another of its kind, or for screens that ask for what they show. */
const isSettled = ({type, payload = {}, meta}: StatusAction<RequestErrorPayload>) =>
  type !== error(meta!.action.type) || !mayPass(payload)
