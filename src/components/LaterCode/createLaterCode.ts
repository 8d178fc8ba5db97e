import {useEffect} from 'react'

import {createObservable} from '@/platform/observable/createObservable'
import type {Fetch} from '@/state/requests/useFetchWhile'

interface Arrival<Code> {
  /** Undefined until it is loaded. */
  code?: Code
  status: Fetch['status']
}

/** Creates a hook for code that is loaded after the first screen. If loading fails, the user can try again, and
 * the enclosing screen stays. */
export function createLaterCode<Code>(load: () => Promise<Code>) {
  const arrival = createObservable<Arrival<Code>>({status: 'loading'})
  let isFetching = false

  async function fetchCode() {
    if (isFetching || arrival.get().code) return
    isFetching = true
    arrival.set({status: 'loading'})
    try {
      arrival.set({code: await load(), status: 'answered'})
    } catch {
      arrival.set({status: 'failed'})
    }
    isFetching = false
  }

  return (isExpected = true) => {
    const {code, status} = arrival.useValue()
    useEffect(() => {
      if (isExpected) void fetchCode()
    }, [isExpected])
    return {code, fetch: {status, retry: () => void fetchCode()}}
  }
}
