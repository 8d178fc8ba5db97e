import {isEqual} from 'es-toolkit'
import {select} from 'redux-saga/effects'

import {now} from '@/platform/clock/clock'

import type {RootState} from '../rootReducer'
import {
  type Action,
  type BatchRequestItem,
  type BatchResponseItem,
  error,
  type RequestAction,
  type RequestErrorPayload,
  type ResponsePayload,
  type StatusAction,
  success,
} from './actions'
import {isBatchAccepted} from './batch'
import {type ChangeMeta, isChange} from './change'
import {isGone, isUnanswered, readStatuses} from './errorPayload'
import type {LostAnswerCheck} from './lostAnswer'
import {confirmedState} from './pendingChanges'
import {perform} from './perform'

/** How a request has ended. */
export type Answer =
  {status: 'SUCCESS'; payload: ResponsePayload} | {status: 'ERROR'; payload: RequestErrorPayload}

type Send = (timeout?: number) => Generator<unknown, Answer>

type Change = RequestAction<ChangeMeta> & {meta: ChangeMeta; payload: object}

/** In milliseconds: the time limit of every request that follows an attempt without an answer, so that the user
 * does not wait too long. */
const CHECK_TIMEOUT = 10_000

/** Sends a request. If a change gets no answer, finds out whether the service has made it, before anybody is
 * informed. */
export function* sendRequest(action: RequestAction, send: Send): Generator<unknown, Answer> {
  if (!isChange(action)) return yield* send()
  const change = action as Change
  const {whenUnanswered} = change.meta
  if (typeof whenUnanswered === 'object') return yield* sendOnce(change, whenUnanswered, send)

  const answer = acceptMissing(change, yield* send())
  if (whenUnanswered !== 'sendAgain' || !hasNoAnswer(answer)) return answer
  const second = acceptMissing(change, yield* send(CHECK_TIMEOUT))
  // After a second refusal, the first attempt may still have succeeded. Only a missing record (404) leaves
  // nothing to check.
  const isClear = second.status === 'SUCCESS' || readStatuses(second.payload).includes(404)
  return isClear ? second : answer
}

const hasNoAnswer = ({status, payload}: Answer) => status === 'ERROR' && isUnanswered(payload)

/** A deletion succeeds if the record is already gone. */
function acceptMissing({payload: {request}}: Change, answer: Answer): Answer {
  if (answer.status === 'SUCCESS') return answer
  const {response, status, data} = answer.payload
  if (response && request.method === 'DELETE' && isGone(response)) {
    return {status: 'SUCCESS', payload: {...response, config: request}}
  }
  if (status !== 207) return answer
  const sent = request.data as readonly BatchRequestItem[]
  const accepted = {
    ...(answer.payload as ResponsePayload),
    data: (data as readonly BatchResponseItem[]).map((item, index) => {
      const isRemoved =
        sent[index]?.method === 'DELETE' && isGone({status: item.statusCode, data: item.data})
      return isRemoved ? {...item, statusCode: 200} : item
    }),
  }
  return {status: isBatchAccepted(request, accepted) ? 'SUCCESS' : 'ERROR', payload: accepted}
}

/** What is known about a change without an answer, and about earlier attempts from the same form. */
interface UnansweredChange {
  /** The state before the first attempt. */
  before: RootState
  attempts: readonly Change[]
}

const unansweredChanges = new WeakMap<Action, UnansweredChange>()

/** Sends a change that must not be made twice. If there is no answer, the service is asked whether it has made
 * the change. The next press on the same form asks that first, before it sends anything. */
function* sendOnce(change: Change, check: LostAnswerCheck, send: Send): Generator<unknown, Answer> {
  const {repeats} = change.meta
  const earlier = repeats && unansweredChanges.get(repeats)
  if (earlier) {
    const known = yield* findLostAnswer(change, check, earlier)
    if (known?.status === 'ERROR') unansweredChanges.set(change, earlier)
    if (known) return known
  }
  const before = earlier?.before ?? (yield* readBefore(change, check))
  const answer = yield* send()
  const isMissing = acceptMissing(change, answer) !== answer
  if (!hasNoAnswer(answer) && !isMissing) return answer

  const unanswered = {before, attempts: [change, ...(earlier?.attempts ?? [])]}
  unansweredChanges.set(change, unanswered)
  const known = yield* findLostAnswer(change, check, unanswered)
  return known?.status === 'SUCCESS' ? known : answer
}

function* readBefore(change: Change, check: LostAnswerCheck): Generator<unknown, RootState> {
  const state = confirmedState(yield select())
  if (!check.isKnown || check.isKnown(state)) return state
  yield* performFor(change, check.read(state), CHECK_TIMEOUT)
  return confirmedState(yield select())
}

/** Returns the success whose answer was lost, the failure to find out, or null if the service has not made the
 * change. */
function* findLostAnswer(
  change: Change,
  check: LostAnswerCheck,
  {before, attempts}: UnansweredChange,
): Generator<unknown, Answer | null> {
  const end = now() + CHECK_TIMEOUT
  const reading = yield* performFor(change, check.read(before), CHECK_TIMEOUT)
  if (!isAnswered(reading)) return fail(reading)

  const input = {before, now: confirmedState(yield select()), reading}
  for (const attempt of attempts) {
    const made = (attempt.meta.whenUnanswered as LostAnswerCheck).find(input)
    if (made === null) continue
    if (!isEqual(attempt.payload.request.data, change.payload.request.data)) {
      if (!check.update) return null
      const update = check.update(made, input.now)
      const updating = yield* performFor(change, update, Math.max(end - now(), 1))
      if (updating.type !== success(update.type)) return fail(updating)
    }
    const answer = check.toAnswer?.(made, confirmedState(yield select()))
    if (answer === null) return null
    const {request: config} = change.payload
    return {status: 'SUCCESS', payload: {data: null, status: 200, headers: {}, config, ...answer}}
  }
  return null
}

const isAnswered = ({type, payload, meta}: StatusAction) =>
  type === success(meta!.action.type) ||
  (type === error(meta!.action.type) && !isUnanswered(payload as RequestErrorPayload))

const fail = ({payload = {}}: StatusAction): Answer => ({
  status: 'ERROR',
  payload: payload as RequestErrorPayload,
})

/** A request of its own, so that the same one sent elsewhere does not cancel it. */
function* performFor(change: Change, request: Action, timeout: number) {
  const {payload, meta, ...action} = request as RequestAction
  return yield* perform({
    ...action,
    payload: {request: {...payload!.request, timeout}},
    meta: {...meta, requestTaskIdentifier: `${request.type} for ${change.type}`},
  })
}
