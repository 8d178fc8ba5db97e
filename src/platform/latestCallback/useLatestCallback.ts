import {useCallback, useInsertionEffect, useRef} from 'react'

/** A function that stays the same and does what the latest drawing gave: for effects, sockets, timers and
 * animations, which would otherwise be set up anew with each drawing. */
export function useLatestCallback<Args extends unknown[], Result>(
  callback: (...args: Args) => Result,
) {
  const latest = useRef(callback)
  useInsertionEffect(() => {
    latest.current = callback
  })
  return useCallback((...args: Args) => latest.current(...args), [])
}
