import {useEffect, useSyncExternalStore} from 'react'

import type {Fetch} from '@/state/requests/useFetchWhile'

interface Arrival<Code> {
  /** Undefined until it is there. */
  code?: Code
  status: Fetch['status']
}

/** Makes a hook for code that the first look does not wait for. Nobody loses the screen around if that takes
 * another attempt. */
export function createLaterCode<Code>(load: () => Promise<Code>) {
  let arrival: Arrival<Code> = {status: 'loading'}
  let isFetching = false
  const watchers = new Set<() => void>()

  function tell(next: Arrival<Code>) {
    arrival = next
    for (const watch of watchers) watch()
  }

  async function fetchCode() {
    if (isFetching || arrival.code) return
    isFetching = true
    tell({status: 'loading'})
    try {
      tell({code: await load(), status: 'answered'})
    } catch {
      tell({status: 'failed'})
    }
    isFetching = false
  }

  const subscribe = (watch: () => void) => {
    watchers.add(watch)
    return () => watchers.delete(watch)
  }

  return () => {
    const {code, status} = useSyncExternalStore(subscribe, () => arrival)
    useEffect(() => void fetchCode(), [])
    return {code, fetch: {status, retry: () => void fetchCode()}}
  }
}
