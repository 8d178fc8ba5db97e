import {all, call, put, take} from 'redux-saga/effects'

import {PING} from '../apiHealth/actions'
import {type Action, error, type RequestErrorPayload, type StatusAction, success} from './actions'
import {mayPass} from './createFetcher'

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
    if (outcomes.every(isAnswered)) return
    yield take(success(PING))
  }
}

const isAnswered = ({type, payload = {}, meta}: StatusAction<RequestErrorPayload>) => {
  const request = meta!.action.type
  return type === success(request) || (type === error(request) && !mayPass(payload))
}
