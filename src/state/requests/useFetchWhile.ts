import {useEffect, useState, useSyncExternalStore} from 'react'
import {useDispatch} from 'react-redux'

import type {Action} from './actions'
import {createFetcher, type FetchState} from './createFetcher'
import type {SuccessOfAction} from './outcomes'

export type Fetch = FetchState & {
  /** For the user who does not want to wait. */
  retry: () => void
  /** To be called when the service has newer data. */
  refresh: () => void
}

export interface FetchOptions<Asked> {
  onSuccess?: (success: SuccessOfAction<Asked>) => void
  /** For data without a "Try Again" button: while it is missing, it is fetched again whenever the service can
   * be reached, even if the service has refused the request or answered something else. */
  isMissing?: boolean
}

/** Like `useFetch`, for what is not a screen: a sheet passes whether the user is looking at it. The caller
 * renders only for the first answer or failure, not for each refresh. */
export function useFetchWhile<Args extends unknown[], Asked extends Action>(
  isInUse: boolean,
  createAction: (...args: Args) => Asked,
  args: Args | null,
  {onSuccess, isMissing}: FetchOptions<Asked> = {},
): Fetch {
  const dispatch = useDispatch()
  const [fetcher] = useState(() => createFetcher<Args, Asked>(dispatch))
  const state = useSyncExternalStore(fetcher.subscribe, () => fetcher.getState(args))
  useEffect(() => fetcher.mount(), [fetcher])
  useEffect(() => fetcher.setNeed({isInUse, createAction, args, onSuccess, isMissing}))
  return {...state, retry: fetcher.retry, refresh: fetcher.refresh}
}
