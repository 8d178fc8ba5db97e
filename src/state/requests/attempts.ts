import {select} from 'redux-saga/effects'

import type {RootState} from '../rootReducer'
import {
  type Action,
  type RequestErrorPayload,
  type ResponsePayload,
  type StatusAction,
  success,
} from './actions'
import {isChange} from './change'
import type {ErrorEntry} from './createSlice'
import {type Creation, creations, type Records} from './creations'
import {mayPass} from './errorPayload'
import {perform} from './perform'

/** What a form has sent to have one record made, and the service may have made. */
interface Attempts {
  /** The records of its kind that were there before. */
  before: Records
  sent: readonly object[]
}

const attemptsOf = (action: Action | undefined) =>
  (action?.meta as {attempts?: Attempts} | undefined)?.attempts

const creationOf = (action: Action): Creation | undefined =>
  isChange(action) ? creations[action.type]?.(action.meta.changed[0] as never) : undefined

/** Has a creation know of the one that failed before it in the same form. */
export function countAttempt(
  action: Action,
  failed: ErrorEntry | undefined,
  state: RootState,
): Action {
  const creation = creationOf(action)
  const {before, sent} = attemptsOf(failed?.action) ?? {before: creation?.select(state), sent: []}
  if (!creation || !before) return action
  // What the service has refused it has not made.
  const unclear = failed && !mayPass(failed) ? sent.slice(0, -1) : sent
  return {...action, meta: {...action.meta, attempts: {before, sent: [...unclear, creation.sent]}}}
}

interface Outcome {
  status: 'SUCCESS' | 'ERROR'
  payload: ResponsePayload | RequestErrorPayload
}

/** After a creation without an answer nobody knows whether the service has made the record, and the next would make
 * a second one. So that looks first, and changes what it finds. Gives its outcome, or null where there is still
 * something to create. */
export function* changeWhatWasMade(action: Action) {
  const attempts = attemptsOf(action)
  const creation = creationOf(action)
  if (!creation || !attempts || attempts.sent.length === 1) return null

  const read = creation.read()
  // Whoever else reads the same meanwhile must not end it.
  const requestTaskIdentifier = `${read.type} for ${action.type}`
  const reading: StatusAction = yield* perform({
    ...read,
    meta: {...read.meta, requestTaskIdentifier},
  })
  if (reading.type !== success(read.type)) return fail(reading)

  const state: RootState = yield select()
  const id = findMade(attempts, creation.select(state) ?? {})
  if (id === undefined) return null
  const update = creation.update(id, state)
  const change = yield* perform<ResponsePayload>(update)
  if (change.type !== success(update.type)) return fail(change)

  const record = creation.select(yield select())?.[id]
  if (!record) return null
  const data = creation.toAnswer ? creation.toAnswer(record) : record
  return {status: 'SUCCESS', payload: {...change.payload!, data}} satisfies Outcome
}

const fail = ({payload = {}}: StatusAction): Outcome => ({
  status: 'ERROR',
  payload: payload as RequestErrorPayload,
})

const findMade = ({before, sent}: Attempts, records: Records) =>
  Object.keys(records).find(id => !(id in before) && sent.some(made => holds(records[id], made)))

/** Whether a record has all that was sent. The service adds to it, also within lists. */
const holds = (record: unknown, sent: unknown): boolean =>
  typeof sent === 'object' && sent !== null
    ? typeof record === 'object' &&
      record !== null &&
      Object.entries(sent).every(
        ([member, value]) =>
          value === undefined || holds((record as Record<string, unknown>)[member], value),
      )
    : record === sent
