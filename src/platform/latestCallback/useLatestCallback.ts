import {useCallback, useInsertionEffect, useRef} from 'react'

/** Returns a function that never changes and calls the latest callback: for effects, sockets, timers and
 * animations, which would otherwise be set up again with each render. */
export function useLatestCallback<Args extends unknown[], Result>(
  callback: (...args: Args) => Result,
) {
  const latest = useRef(callback)
  useInsertionEffect(() => {
    latest.current = callback
  })
  return useCallback((...args: Args) => latest.current(...args), [])
}
