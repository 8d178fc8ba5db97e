import {useState} from 'react'

import {now} from '@/platform/clock/clock'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

/** Returns a callback that is ignored until a deadline, because a settling layout may look like a gesture, and
 * a function that moves the deadline, in milliseconds. */
export function useDeferredCallback<Args extends unknown[]>(callback: (...args: Args) => void) {
  const call = useLatestCallback(callback)
  const [operations] = useState(() => {
    let deadline = now()
    const callDeferred = (...args: Args) => {
      if (deadline < now()) call(...args)
    }
    const setDeadline = (time: number) => {
      deadline = time
    }
    return [callDeferred, setDeadline] as const
  })
  return operations
}
