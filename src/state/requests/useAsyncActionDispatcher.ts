import {useEffect, useMemo, useState, useSyncExternalStore} from 'react'
import {useStore} from 'react-redux'
import type {Store} from 'redux'

import {useGlobalNavigationPropsComponentId} from '../globalNavigationProps/componentId'
import type {RequestSlice, RootState} from '../rootReducer'
import type {Action} from './actions'
import type {ErrorEntry, RequestLists, SuccessEntry} from './createSlice'

export interface AsyncActionDispatcherState {
  isLoading: boolean
  hasDispatched: boolean
  /** The outcome of the action dispatched last, kept until the next dispatch or `clear`. */
  error: ErrorEntry | undefined
  success: SuccessEntry | undefined
  /** The action dispatched last, if it ended without an outcome: nobody knows what came of it. */
  aborted: Action | undefined
  /** True from the first success until `clear`, whatever is dispatched in between. */
  hasSucceeded: boolean
}

const idle: AsyncActionDispatcherState = {
  isLoading: false,
  hasDispatched: false,
  error: undefined,
  success: undefined,
  aborted: undefined,
  hasSucceeded: false,
}

/** Dispatches an asynchronous action and follows it in the slice that records it.
 *
 * An outcome stays in the store for a single notification, and React never draws that moment. So this
 * listens to the store itself and keeps what it saw. When the last argument of `dispatch` is a function
 * it is called, once, when the action fails; it stays in force for later dispatches that give none. */
export function useAsyncActionDispatcher<Args extends unknown[], Dispatched extends Action>(
  sliceKey: RequestSlice,
  createAction: (...args: Args) => Dispatched,
) {
  const store = useStore<RootState, Action>()
  const componentId = useGlobalNavigationPropsComponentId()
  const [follower] = useState(() => createFollower(store, sliceKey))
  const state = useSyncExternalStore(follower.subscribe, follower.getState, follower.getState)

  useEffect(() => follower.mount(), [follower])

  const operations = useMemo(() => {
    const dispatch = (...args: [...Args] | [...Args, () => void]) => {
      const last = args.at(-1)
      const hasCallback = typeof last === 'function' && args.length > 0
      const creatorArgs = (hasCallback ? args.slice(0, -1) : args) as Args
      const action = {...createAction(...creatorArgs), componentId}
      follower.follow(action, hasCallback ? (last as () => void) : undefined)
      store.dispatch(action)
      return action
    }
    return [dispatch, follower.clear] as const
  }, [componentId, createAction, follower, store])

  return [state, operations] as const
}

function createFollower(store: Store<RootState, Action>, sliceKey: RequestSlice) {
  let followed: Action | undefined
  let onError: (() => void) | undefined
  let state = idle
  let unsubscribe: (() => void) | undefined
  const listeners = new Set<() => void>()

  const set = (next: AsyncActionDispatcherState) => {
    state = next
    for (const listener of listeners) listener()
  }

  const look = () => {
    if (!followed) return
    const lists: RequestLists = store.getState()[sliceKey]
    const isLoading = lists.loading.includes(followed)
    const isFollowed = (entry: {action: Action}) => entry.action === followed
    const success = lists.successes.find(isFollowed) ?? state.success
    const error = lists.errors.find(isFollowed) ?? state.error
    if (isLoading === state.isLoading && success === state.success && error === state.error) return
    const hasFailed = error !== state.error
    const hasEnded = state.isLoading && !isLoading
    const aborted = hasEnded && !success && !error ? followed : state.aborted
    const hasSucceeded = state.hasSucceeded || !!success
    set({isLoading, hasDispatched: true, success, error, aborted, hasSucceeded})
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
        followed = undefined
      }
    },
    follow(action: Action, callback: (() => void) | undefined) {
      // A child may dispatch in its mount effect, which runs before the parent's.
      unsubscribe ??= store.subscribe(look)
      followed = action
      onError = callback ?? onError
      set({...idle, hasDispatched: true, hasSucceeded: state.hasSucceeded})
    },
    clear() {
      if (!followed) {
        console.warn(
          "You've cleared an action that hasn't been dispatched, consider guarding with hasDispatched.",
        )
        return
      }
      followed = undefined
      set(idle)
    },
  }
}
