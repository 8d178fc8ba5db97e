import {isEqual} from 'es-toolkit'

import type {Action} from './actions'
import type {ErrorEntry} from './createSlice'
import {isWorthRetrying} from './errorPayload'
import {type OutcomeOf, onOutcome, onSignOfLife, type SuccessOfAction} from './outcomes'

export type FetchState =
  | {status: 'loading' | 'answered'; error?: undefined}
  /** The session has. The user reads so, and needs no other alert about this. */
  | {status: 'expired'; error?: undefined}
  /** Stays "failed" while the request is repeated automatically. */
  | {status: 'failed'; error: ErrorEntry}

interface Need<Args extends unknown[], Asked> {
  /** Whether the user is looking at the data. */
  isInUse: boolean
  createAction: (...args: Args) => Asked
  /** Null while it is not known yet what to fetch. */
  args: Args | null
  /** Whether the data is still missing, even if the service has answered. */
  isMissing?: boolean
  onSuccess?: (success: SuccessOfAction<Asked>) => void
}

const loading: FetchState = {status: 'loading'}
const answered: FetchState = {status: 'answered'}

/** Keeps data up to date while the user looks at it. It is fetched when it comes into use, when the arguments
 * change, and after a failure as soon as the service can be reached again. Does not depend on React. */
export function createFetcher<Args extends unknown[], Asked extends Action>(
  dispatch: (action: Action) => void,
) {
  const listeners = new Set<() => void>()
  let state: FetchState = loading
  let need: Need<Args, Asked> | undefined
  let asked: Args | null = null
  /** The fetched data may be out of date. */
  let isStale = false
  let isToBeRepeated = false
  /** Stops listening to the running request. */
  let ignore: (() => void) | undefined

  const set = (next: FetchState) => {
    state = next
    for (const listener of listeners) listener()
  }

  const ask = () => {
    if (!need?.isInUse || !need.args) return
    isStale = false
    isToBeRepeated = false
    const action = need.createAction(...need.args)
    ignore?.()
    ignore = onOutcome(action, react)
    dispatch(action)
  }

  const react = (outcome: OutcomeOf<Asked>) => {
    ignore = undefined
    switch (outcome.kind) {
      case 'success':
        set(answered)
        need?.onSuccess?.(outcome.success)
        break
      case 'error':
        isToBeRepeated = isWorthRetrying(outcome.error)
        if (state.status !== 'failed') set({status: 'failed', error: outcome.error})
        break
      case 'expired':
        if (state.status !== 'expired') set({status: 'expired'})
        break
      case 'replaced':
      case 'signedOut':
        isToBeRepeated = true
    }
    if (isStale) ask()
  }

  const look = () => {
    if (!ignore && (isToBeRepeated || need?.isMissing)) ask()
  }

  return {
    /** With other arguments the state is "loading" at once, before the request is sent. */
    getState: (args: Args | null) => (args === null || isEqual(args, asked) ? state : loading),
    subscribe(listener: () => void) {
      listeners.add(listener)
      return () => {
        listeners.delete(listener)
      }
    },
    mount() {
      const stopLooking = onSignOfLife(look)
      return () => {
        ignore?.()
        ignore = undefined
        stopLooking()
        need = undefined
      }
    },

    setNeed(next: Need<Args, Asked>) {
      const comesIntoUse = next.isInUse && !need?.isInUse
      const isOther = next.args !== null && !isEqual(next.args, asked)
      need = next
      isStale ||= comesIntoUse || isOther
      if (isOther) {
        asked = next.args
        if (state !== loading) set(loading)
      }
      // A running request for other arguments, or from before the user left, is replaced.
      if (comesIntoUse || isOther || (isStale && !ignore)) ask()
    },
    /** For data that is known to have changed. Several calls cause one request, and a second one if a request
     * was already running. */
    refresh() {
      isStale = true
      if (!ignore) ask()
    },
    /** For a press on "Try Again". */
    retry() {
      set(loading)
      ask()
    },
  }
}
