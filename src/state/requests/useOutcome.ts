import {useEffect, useEffectEvent} from 'react'
import type {Action} from './actions'
import type {AsyncActionDispatcherState} from './createFollower'
import type {ErrorEntry, SuccessEntry} from './createSlice'

/** Method syntax lets them name the answer that they expect. */
export interface Reactions {
  onSuccess?(success: SuccessEntry): void
  onError?(error: ErrorEntry): void
  /** It ended without an answer, as all do when the session ends. */
  onAbort?(action: Action): void
}

/** Reacts once to each outcome of what a `useAsyncActionDispatcher` has sent. */
export function useOutcome(
  {success, error, aborted}: Pick<AsyncActionDispatcherState, 'success' | 'error' | 'aborted'>,
  {onSuccess, onError, onAbort}: Reactions,
) {
  const succeed = useEffectEvent((entry: SuccessEntry) => onSuccess?.(entry))
  const fail = useEffectEvent((entry: ErrorEntry) => onError?.(entry))
  const abort = useEffectEvent((action: Action) => onAbort?.(action))
  useEffect(() => {
    if (success) succeed(success)
  }, [success])
  useEffect(() => {
    if (error) fail(error)
  }, [error])
  useEffect(() => {
    if (aborted) abort(aborted)
  }, [aborted])
}
