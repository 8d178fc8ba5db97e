import type {Store} from 'redux'

import type {Action} from '../requests/actions'
import type {ErrorEntry, RequestLists, SuccessEntry} from '../requests/createSlice'
import type {RequestSlice, RootState} from '../rootReducer'

export interface AsyncActionDispatcherState {
  isLoading: boolean
  hasDispatched: boolean
  /** The outcome of the action dispatched last, kept until the next dispatch or `clear`. */
  error: ErrorEntry | undefined
  success: SuccessEntry | undefined
  /** True from the first success until `clear`, whatever is dispatched in between. */
  hasSucceeded: boolean
}

const idle: AsyncActionDispatcherState = {
  isLoading: false,
  hasDispatched: false,
  error: undefined,
  success: undefined,
  hasSucceeded: false,
}

/** Tracks the progress of one action at a time, in the slice that records it. */
export function createActionTracker(store: Store<RootState, Action>, sliceKey: RequestSlice) {
  let tracked: Action | undefined
  let onError: (() => void) | undefined
  let state = idle
  let unsubscribe: (() => void) | undefined
  const listeners = new Set<() => void>()

  const set = (next: AsyncActionDispatcherState) => {
    state = next
    for (const listener of listeners) listener()
  }

  const look = () => {
    if (!tracked) return
    const lists: RequestLists = store.getState()[sliceKey]
    const isLoading = lists.loading.includes(tracked)
    const isTracked = (entry: {action: Action}) => entry.action === tracked
    const success = lists.successes.find(isTracked) ?? state.success
    const error = lists.errors.find(isTracked) ?? state.error
    if (isLoading === state.isLoading && success === state.success && error === state.error) return
    const hasFailed = error !== state.error
    const hasSucceeded = state.hasSucceeded || !!success
    set({isLoading, hasDispatched: true, success, error, hasSucceeded})
    if (hasFailed) onError?.()
  }

  return {
    getState: () => state,
    subscribe(listener: () => void) {
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
    mount() {
      unsubscribe ??= store.subscribe(look)
      return () => {
        unsubscribe?.()
        unsubscribe = undefined
        tracked = undefined
      }
    },
    track(action: Action, callback?: () => void) {
      // A child may dispatch in its mount effect, which runs before the parent's.
      unsubscribe ??= store.subscribe(look)
      tracked = action
      onError = callback ?? onError
      set({...idle, hasDispatched: true, hasSucceeded: state.hasSucceeded})
    },
    clear() {
      if (!tracked) {
        console.warn(
          "You've cleared an action that hasn't been dispatched, consider guarding with hasDispatched.",
        )
        return
      }
      tracked = undefined
      set(idle)
    },
  }
}
