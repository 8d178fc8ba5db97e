import {useEffect, useState, useSyncExternalStore} from 'react'
import {useStore} from 'react-redux'

import type {RootState} from '../rootReducer'
import type {Action} from './actions'
import {createFetcher, type FetchState} from './createFetcher'
import type {SuccessEntry} from './createSlice'

export type Fetch = FetchState & {
  /** Asks once more, for the user who does not want to wait. */
  retry: () => void
  /** Tells that the service knows more by now. */
  refresh: () => void
}

export interface FetchOptions {
  onSuccess?(success: SuccessEntry): void
  /** For what has no "Try Again" of its own: while it is missing it is asked for with each sign of life from the
   * service, also when that has refused it or told something else. */
  isMissing?: boolean
}

/** The same as `useFetch`, for what is not a screen: a sheet says itself when the user has it before him. It
 * draws the caller only when a first answer has come or failed, not with each refresh. */
export function useFetchWhile<Args extends unknown[]>(
  isInUse: boolean,
  createAction: (...args: Args) => Action,
  args: Args | null,
  {onSuccess, isMissing}: FetchOptions = {},
): Fetch {
  const store = useStore<RootState, Action>()
  const [fetcher] = useState(() => createFetcher<Args>(store))
  const state = useSyncExternalStore(fetcher.subscribe, () => fetcher.getState(args))
  useEffect(() => fetcher.mount(), [fetcher])
  useEffect(() => fetcher.setNeed({isInUse, createAction, args, onSuccess, isMissing}))
  return {...state, retry: fetcher.retry, refresh: fetcher.refresh}
}
