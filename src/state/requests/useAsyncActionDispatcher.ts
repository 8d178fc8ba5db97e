import {useEffect, useMemo, useState, useSyncExternalStore} from 'react'
import {useStore} from 'react-redux'

import {useGlobalNavigationPropsComponentId} from '../globalNavigationProps/componentId'
import type {RequestSlice, RootState} from '../rootReducer'
import type {Action} from './actions'
import {createActionTracker} from './createActionTracker'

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
  const [tracker] = useState(() => createActionTracker(store, sliceKey))
  const state = useSyncExternalStore(tracker.subscribe, tracker.getState, tracker.getState)

  useEffect(() => tracker.mount(), [tracker])

  const operations = useMemo(() => {
    const dispatch = (...args: [...Args] | [...Args, () => void]) => {
      const last = args.at(-1)
      const hasCallback = typeof last === 'function' && args.length > 0
      const creatorArgs = (hasCallback ? args.slice(0, -1) : args) as Args
      const action = {...createAction(...creatorArgs), componentId}
      tracker.track(action, hasCallback ? (last as () => void) : undefined)
      store.dispatch(action)
      return action
    }
    return [dispatch, tracker.clear] as const
  }, [componentId, createAction, tracker, store])

  return [state, operations] as const
}
