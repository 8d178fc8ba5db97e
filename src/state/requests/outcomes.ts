import {takeEvery} from 'redux-saga/effects'

import {createObservable} from '@/platform/observable/createObservable'

import {
  type Action,
  type AnswerTo,
  error,
  type RequestErrorPayload,
  type RequestMeta,
  type StatusAction,
  success,
} from './actions'
import type {ErrorEntry} from './createSlice'
import {hasSessionExpired, watchForSignOut} from './session'

/** What a success brings, as the creator of the action tells. */
export type SuccessOfAction<Asked> = AnswerTo<Asked> & {action: Asked}

/** How an action has ended. */
export type OutcomeOf<Asked> = {kind: 'success'; success: SuccessOfAction<Asked>} | Unsuccessful

export type Unsuccessful =
  | {kind: 'error'; error: ErrorEntry}
  /** The service has refused it because the session has expired. The user is told so, and reads of no other failure. */
  | {kind: 'expired'; error: ErrorEntry}
  /** A newer action of its kind, or new screens, have taken its place. */
  | {kind: 'replaced'}
  | {kind: 'signedOut'}

/** Called back with the status that ends an action. */
type Listener = (status: StatusAction) => void

const listeners = new Map<Action, Listener>()

/** Calls back once the store has the outcome, before React renders it. Returns the function that removes the
 * listener. */
export function onOutcome<Asked extends Action>(
  action: Asked,
  listener: (outcome: OutcomeOf<Asked>) => void,
) {
  const toOutcome = outcomeReader(action)
  listeners.set(action, status => listener(toOutcome(status)))
  return () => {
    listeners.delete(action)
  }
}

/** An action as the tasks see it: of any shape. */
interface AnyAction {
  type: string
  payload?: unknown
  meta?: RequestMeta & {action?: Action}
}

const isOutcome = ({meta}: AnyAction) => meta?.action !== undefined

export const isSignOfLife = ({type, meta}: AnyAction) =>
  meta?.isSignOfLife === true && type === success(meta.action?.type ?? '')

const signsOfLife = createObservable(0)

/** Calls back whenever the service has shown that it can be reached. Returns the function that ends this. */
export const onSignOfLife = signsOfLife.subscribe

export function* watchOutcomes() {
  yield takeEvery(isOutcome, callListener)
  yield takeEvery(isSignOfLife, () => signsOfLife.set(signsOfLife.get() + 1))
}

function callListener(status: AnyAction) {
  const {action} = (status as StatusAction).meta!
  const listener = listeners.get(action)
  listeners.delete(action)
  listener?.(status as StatusAction)
}

/** To be called before the action is dispatched. Returns the function that reads its outcome from the status that ends
 * it. */
export function outcomeReader<Asked extends Action>(action: Asked) {
  const hasSignedOut = watchForSignOut()
  return ({type, payload, meta}: StatusAction): OutcomeOf<Asked> => {
    const entry = {...(typeof payload === 'object' ? payload : undefined), action}
    if (type === success(action.type)) {
      return {kind: 'success', success: entry as SuccessOfAction<Asked>}
    }
    if (type === error(action.type)) {
      const isExpired = hasSessionExpired(payload as RequestErrorPayload, meta)
      return {kind: isExpired ? 'expired' : 'error', error: entry}
    }
    return {kind: hasSignedOut() ? 'signedOut' : 'replaced'}
  }
}
