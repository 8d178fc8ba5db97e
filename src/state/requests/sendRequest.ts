import {isEqual, pick} from 'es-toolkit'
import {select} from 'redux-saga/effects'

import {now} from '@/platform/clock/clock'

import {
  type Action,
  type BatchRequestItem,
  type RequestAction,
  type RequestErrorPayload,
  type ResponsePayload,
} from './actions'
import {isBatchAccepted, isUnauthorized, listItems} from './batch'
import {type ChangeMeta, isChange} from './change'
import {isGone, isUnanswered, isWorthRetrying, readStatuses} from './errorPayload'
import type {LostAnswerCheck} from './lostAnswer'
import type {Unsuccessful} from './outcomes'
import {confirmedState} from './pendingChanges'
import {perform} from './perform'
import {watchForSignOut} from './session'
import type {StoreState} from './storeState'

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
    data: listItems(data).map((item, index) => {
      const {statusCode, refusal} = item
      const isRemoved =
        sent[index]?.method === 'DELETE' && isGone({status: statusCode, data: refusal})
      return isRemoved ? {...item, statusCode: 200} : item
    }),
  }
  return {status: isBatchAccepted(request, accepted) ? 'SUCCESS' : 'ERROR', payload: accepted}
}

/** What is known about a change that may have been made, and about earlier attempts from the same form. */
interface UnclearChange {
  /** The state before the first attempt. */
  before: StoreState
  attempts: readonly Change[]
  hasSignedOut: () => boolean
}

const unclearChanges = new WeakMap<Action, UnclearChange>()

function findEarlier({meta: {repeats}}: Change) {
  const earlier = repeats && unclearChanges.get(repeats)
  return earlier?.hasSignedOut() ? undefined : earlier
}

/** Sends a change that must not be made twice. If it stays unclear whether the service has made it, the service is
 * asked. The next press on the same form asks that first, before it sends anything. */
function* sendOnce(change: Change, check: LostAnswerCheck, send: Send): Generator<unknown, Answer> {
  const earlier = findEarlier(change)
  if (earlier) {
    const known = yield* findLostAnswer(change, check, earlier)
    if (known?.status === 'ERROR') unclearChanges.set(change, withAttempt(change, earlier))
    if (known) return known
  }
  const unclear = withAttempt(
    change,
    earlier ?? {
      before: yield* readBefore(change, check),
      attempts: [],
      hasSignedOut: watchForSignOut(),
    },
  )
  const answer = yield* send()
  if (answer.status === 'SUCCESS') return answer
  const known = mayBeMade(change, check, answer)
    ? yield* findLostAnswer(change, check, unclear)
    : null
  if (known?.status === 'SUCCESS') return known
  // A refused attempt has made nothing, but those before it may have.
  const left = known || hasNoAnswer(answer) ? unclear : earlier
  if (left) unclearChanges.set(change, left)
  // It may have been refused only because it came twice. As long as nobody knows, the user must not read a reason.
  return hasNoAnswer(answer) ? answer : (known ?? answer)
}

const withAttempt = (change: Change, {attempts, ...unclear}: UnclearChange): UnclearChange => ({
  ...unclear,
  attempts: [change, ...attempts],
})

/** Whether the service may have made a change although it has failed. */
const mayBeMade = (change: Change, {isRefusedTwice = false}: LostAnswerCheck, answer: Answer) =>
  hasNoAnswer(answer) ||
  acceptMissing(change, answer) !== answer ||
  (isRefusedTwice && isRefusal(answer.payload))

const isRefusal = (failure: RequestErrorPayload) =>
  !isWorthRetrying(failure) && !isUnauthorized(failure)

function* readBefore(change: Change, check: LostAnswerCheck): Generator<unknown, StoreState> {
  const state = confirmedState(yield select())
  if (!check.isKnown || check.isKnown(state)) return state
  yield* performFor(change, check.read(state), CHECK_TIMEOUT)
  return confirmedState(yield select())
}

/** Returns the success whose answer was lost, the failure to find out, or null if the change still has to be made. */
function* findLostAnswer(
  change: Change,
  check: LostAnswerCheck,
  {before, attempts}: UnclearChange,
): Generator<unknown, Answer | null> {
  const end = now() + CHECK_TIMEOUT
  const remaining = () => Math.max(end - now(), 1)
  for (const attempt of attempts) {
    const isSame = isEqual(attempt.payload.request, change.payload.request)
    if (!isSame && !check.update) continue
    const ownCheck = attempt.meta.whenUnanswered as LostAnswerCheck
    const outcome = yield* performFor(change, ownCheck.read(before), remaining())
    const isRefused = outcome.kind === 'error' && !isUnanswered(outcome.error)
    if (outcome.kind !== 'success' && !isRefused) return fail(outcome)
    const reading = outcome.kind === 'success' ? outcome.success : undefined
    const made = ownCheck.find({before, now: confirmedState(yield select()), reading})
    if (made === null) continue

    if (!isSame) {
      const update = check.update!(made, confirmedState(yield select()))
      const updating = yield* performFor(change, update, remaining())
      if (updating.kind !== 'success') return fail(updating, made)
    }
    const answer = check.toAnswer?.(made, confirmedState(yield select()))
    if (answer === null) continue
    const {request: config} = change.payload
    return {status: 'SUCCESS', payload: {data: null, status: 200, headers: {}, config, ...answer}}
  }
  return null
}

function fail(outcome: Unsuccessful, made?: unknown): Answer {
  const {action: _, ...failure} = 'error' in outcome ? outcome.error : {action: undefined}
  return {status: 'ERROR', payload: {...failure, ...(made !== undefined && {made})}}
}

/** A request of its own, so that the same one sent elsewhere does not cancel it. */
function* performFor(change: Change, request: Action, timeout: number) {
  const {payload, meta, ...action} = request as RequestAction
  return yield* perform({
    ...action,
    payload: {request: {...payload!.request, timeout}},
    meta: {
      ...meta,
      requestTaskIdentifier: `${request.type} for ${change.type}`,
      requestTaskStrategy: 'takeEvery' as const,
      mustArrive: true,
      ...pick(change.meta, ['useGlobal401ResponseHandler']),
    },
  })
}
