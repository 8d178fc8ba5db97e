import {takeEvery} from 'redux-saga/effects'

import {type Action, type AnswerTo, error, type StatusAction, success} from './actions'
import type {ErrorEntry} from './createSlice'

/** What a success brings, as the creator of the action tells. */
export type SuccessOfAction<Asked> = AnswerTo<Asked> & {action: Asked}

/** The outcome of an action. With neither field, it was aborted: a newer action has replaced it, or the session
 * has ended. */
export type OutcomeOf<Asked> =
  | {success: SuccessOfAction<Asked>; error?: undefined}
  | {error: ErrorEntry; success?: undefined}
  | {success?: undefined; error?: undefined}

type Listener = (outcome: OutcomeOf<Action>) => void

const listeners = new Map<Action, Listener>()

/** Calls back once the store has the outcome, before React renders it. Returns the function that removes the
 * listener. */
export function onOutcome<Asked extends Action>(
  action: Asked,
  listener: (outcome: OutcomeOf<Asked>) => void,
) {
  listeners.set(action, listener as Listener)
  return () => {
    listeners.delete(action)
  }
}

/** An action as the tasks see it: of any shape. */
interface AnyAction {
  type: string
  payload?: unknown
  meta?: {action?: Action}
}

const isOutcome = ({meta}: AnyAction) => meta?.action !== undefined

export function* watchOutcomes() {
  yield takeEvery(isOutcome, callListener)
}

function callListener(status: AnyAction) {
  const {action} = (status as StatusAction).meta!
  const listener = listeners.get(action)
  listeners.delete(action)
  listener?.(toOutcome(status, action))
}

export function toOutcome<Asked extends Action>(
  {type, payload}: AnyAction,
  action: Asked,
): OutcomeOf<Asked> {
  const entry = {...(typeof payload === 'object' ? payload : undefined), action}
  if (type === success(action.type)) return {success: entry as SuccessOfAction<Asked>}
  return type === error(action.type) ? {error: entry} : {}
}
