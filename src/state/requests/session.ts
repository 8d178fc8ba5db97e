import {call, race, take, takeEvery} from 'redux-saga/effects'

import type {RequestErrorPayload, RequestMeta} from './actions'
import {isUnauthorized} from './batch'

const isEndOfSession = ({meta}: {type: string; meta?: {endsSession?: boolean}}) =>
  meta?.endsSession === true

let endedSessions = 0

export function* countSessions() {
  yield takeEvery(isEndOfSession, () => {
    endedSessions += 1
  })
}

/** For what is not a task: returns a function that tells whether the session of this moment has ended. */
export function watchForSignOut() {
  const before = endedSessions
  return () => endedSessions !== before
}

/** Works until the session ends. After a sign-out nothing more is sent or stored for whoever has left: the next
 * user may already have signed in. Returns undefined then. */
export function* untilSignOut<Args extends unknown[], Result>(
  work: (...args: Args) => Generator<unknown, Result>,
  ...args: Args
): Generator<unknown, Result | undefined> {
  const {result}: {result?: Result} = yield race({
    result: call(work, ...args),
    signOut: take(isEndOfSession),
  })
  return result
}

/** The token that an answer or a failure brings, if it does. */
export const readToken = ({headers, response}: RequestErrorPayload) =>
  headers?.authorization || response?.headers.authorization || undefined

/** Whether a request was refused because the session has expired, which one alert tells for all of them. What was sent
 * while nobody was signed in is refused, too, but then no session has expired. */
export const hasSessionExpired = (payload?: RequestErrorPayload, meta?: RequestMeta) =>
  meta?.useGlobal401ResponseHandler !== false &&
  Boolean(payload?.config?.headers?.authorization && isUnauthorized(payload))
