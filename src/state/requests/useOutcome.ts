import {useEffect} from 'react'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import type {AsyncActionDispatcherState} from './createActionTracker'
import type {ErrorEntry, SuccessEntry} from './createSlice'
import type {Reactions} from './useRequest'

/** Reacts once to each outcome of an action sent through `useAsyncActionDispatcher`, while the screen is open. */
export function useOutcome(
  {success, error}: Pick<AsyncActionDispatcherState, 'success' | 'error'>,
  {onSuccess, onError}: Pick<Reactions, 'onSuccess' | 'onError'>,
) {
  const succeed = useLatestCallback((entry: SuccessEntry) => onSuccess?.(entry))
  const fail = useLatestCallback((entry: ErrorEntry) => onError?.(entry))
  useEffect(() => {
    if (success) succeed(success)
  }, [success, succeed])
  useEffect(() => {
    if (error) fail(error)
  }, [error, fail])
}
