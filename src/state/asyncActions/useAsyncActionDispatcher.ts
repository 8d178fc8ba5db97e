import {useEffect, useMemo, useState, useSyncExternalStore} from 'react'
import {useStore} from 'react-redux'

import {useGlobalNavigationPropsComponentId} from '../globalNavigationProps/componentId'
import type {Action} from '../requests/actions'
import type {RequestSlice, RootState} from '../rootReducer'
import {createActionTracker} from './createActionTracker'

// No screen uses this: what a screen needs of a request, `useFetch`, `useRequest` and `useLatestRun` tell it.

/** Dispatches an asynchronous action and follows it in the slice that records it.
 *
 * An outcome is in the store only until its listeners were called, and React may not render in between. So this
 * hook listens to the store itself and keeps the outcome. If the last argument of `dispatch` is a function, it is
 * called once for each failure, also for those of later dispatches that pass no function. */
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
