import {useInsertionEffect, useRef, useState} from 'react'

import {now} from '@/platform/clock/clock'

/** A callback that is ignored until a deadline has passed: a layout that settles may look like a gesture.
 * Answers with the callback and with what moves the deadline, in milliseconds. */
export function useDeferredCallback<Args extends unknown[]>(callback: (...args: Args) => void) {
  const latest = useRef(callback)
  useInsertionEffect(() => {
    latest.current = callback
  })
  const [operations] = useState(() => {
    let deadline = now()
    const runDeferred = (...args: Args) => {
      if (deadline < now()) latest.current(...args)
    }
    const setDeadline = (time: number) => {
      deadline = time
    }
    return [runDeferred, setDeadline] as const
  })
  return operations
}
