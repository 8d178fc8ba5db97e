import {isEqual} from 'es-toolkit'
import type {Store} from 'redux'

import type {RootState} from '../rootReducer'
import type {Action} from './actions'
import type {ErrorEntry, SuccessEntry} from './createSlice'
import {mayPass} from './errorPayload'
import {type Outcome, onOutcome} from './outcomes'

export type FetchState =
  | {status: 'loading' | 'answered'}
  /** Stays while it is asked for again without the user's help. */
  | {status: 'failed'; error: ErrorEntry}

interface Need<Args extends unknown[]> {
  /** Whether the user has before him what is fetched. */
  isInUse: boolean
  createAction: (...args: Args) => Action
  /** Null while it is not known yet what to ask for. */
  args: Args | null
  /** Whether it is still not there, though the service may have answered. */
  isMissing?: boolean
  onSuccess?: (success: SuccessEntry) => void
}

const loading: FetchState = {status: 'loading'}
const answered: FetchState = {status: 'answered'}

/** Keeps fresh what somebody looks at, without React: it is asked for whenever it comes into use or changes, and
 * after a failure with each sign of life from the service. */
export function createFetcher<Args extends unknown[]>(store: Store<RootState, Action>) {
  const listeners = new Set<() => void>()
  let state: FetchState = loading
  let need: Need<Args> | undefined
  let asked: Args | null = null
  /** What is known may be old. */
  let isStale = false
  let isToBeRepeated = false
  /** Forgets the request under way. */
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
    store.dispatch(action)
  }

  const react = ({success, error}: Outcome) => {
    ignore = undefined
    if (success) {
      set(answered)
      need?.onSuccess?.(success)
    } else if (error) {
      isToBeRepeated = mayPass(error)
      if (state.status !== 'failed') set({status: 'failed', error})
    } else isToBeRepeated = true
    if (isStale) ask()
  }

  const look = () => {
    if (ignore || store.getState().apiHealth.successes.length === 0) return
    if (isToBeRepeated || need?.isMissing) ask()
  }

  return {
    /** Other arguments are loading from the first moment that anybody sees. */
    getState: (args: Args | null) => (args === null || isEqual(args, asked) ? state : loading),
    subscribe(listener: () => void) {
      listeners.add(listener)
      return () => {
        listeners.delete(listener)
      }
    },
    mount() {
      const stopLooking = store.subscribe(look)
      return () => {
        ignore?.()
        ignore = undefined
        stopLooking()
        need = undefined
      }
    },

    setNeed(next: Need<Args>) {
      const comesIntoUse = next.isInUse && !need?.isInUse
      const isOther = next.args !== null && !isEqual(next.args, asked)
      need = next
      isStale ||= comesIntoUse || isOther
      if (isOther) {
        asked = next.args
        if (state !== loading) set(loading)
      }
      // An answer to another question, or one from before the user left, is not worth waiting for.
      if (comesIntoUse || isOther || (isStale && !ignore)) ask()
    },
    /** For what is known to have changed. Asked for many times, it is fetched once, and once more if that was
     * under way already. */
    refresh() {
      isStale = true
      if (!ignore) ask()
    },
    /** For the user who does not want to wait. */
    retry() {
      set(loading)
      ask()
    },
  }
}
