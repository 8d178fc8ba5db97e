import {useEffect, useEffectEvent} from 'react'

import type {ErrorEntry, SuccessEntry} from './createSlice'
import type {AsyncActionDispatcherState} from './useAsyncActionDispatcher'

/** Method syntax lets them name the answer that they expect. */
interface Reactions {
  onSuccess?(success: SuccessEntry): void
  onError?(error: ErrorEntry): void
}

/** Reacts once to each outcome of what a `useAsyncActionDispatcher` has sent. */
export function useOutcome(
  {success, error}: Pick<AsyncActionDispatcherState, 'success' | 'error'>,
  {onSuccess, onError}: Reactions,
) {
  const succeed = useEffectEvent((entry: SuccessEntry) => onSuccess?.(entry))
  const fail = useEffectEvent((entry: ErrorEntry) => onError?.(entry))
  useEffect(() => {
    if (success) succeed(success)
  }, [success])
  useEffect(() => {
    if (error) fail(error)
  }, [error])
}
