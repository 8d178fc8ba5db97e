import {useCallback, useEffect, useRef} from 'react'
import {useDispatch} from 'react-redux'

import {watchForSignOut} from './session'
import {type Request, sendWith} from './useRequest'

/** Runs several requests in a row. When a new run begins, `stop` is called or the user signs out, the old run does
 * not continue after its current request. */
export function useLatestRun() {
  const dispatch = useDispatch()
  const latest = useRef<object>(undefined)
  const stop = useCallback(() => {
    latest.current = undefined
  }, [])
  useEffect(() => stop, [stop])

  const run = useCallback(
    (work: (request: Request) => Promise<void>) => {
      const own = {}
      latest.current = own
      const hasSignedOut = watchForSignOut()
      const request: Request = action =>
        new Promise(resolve => {
          void sendWith(dispatch, action).then(outcome => {
            if (latest.current === own && !hasSignedOut()) resolve(outcome)
          })
        })
      void work(request)
    },
    [dispatch],
  )
  return {run, stop}
}
