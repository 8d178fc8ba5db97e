import {useEffect, useSyncExternalStore} from 'react'

import type {Fetch} from '@/state/requests/useFetchWhile'

type Parts = typeof import('./laterParts')

interface Arrival {
  /** Undefined until they are there. */
  parts?: Parts
  status: Fetch['status']
}

let arrival: Arrival = {status: 'loading'}
let isFetching = false
const watchers = new Set<() => void>()

function tell(next: Arrival) {
  arrival = next
  for (const watch of watchers) watch()
}

async function fetchParts() {
  if (isFetching || arrival.parts) return
  isFetching = true
  tell({status: 'loading'})
  try {
    // oxlint-disable-next-line house/imports-go-down -- the one file that is loaded later
    const {liveMapParts} = await import('@/app/registry/laterCode')
    tell({parts: liveMapParts(), status: 'answered'})
  } catch {
    tell({status: 'failed'})
  }
  isFetching = false
}

const subscribe = (watch: () => void) => {
  watchers.add(watch)
  return () => watchers.delete(watch)
}

/** What the live map shows only when it is asked for. The first look does not wait for its code, and nobody loses
 * the map if that takes another attempt. */
export function useLaterParts() {
  const {parts, status} = useSyncExternalStore(subscribe, () => arrival)
  useEffect(() => void fetchParts(), [])
  return {parts, fetch: {status, retry: () => void fetchParts()}}
}
