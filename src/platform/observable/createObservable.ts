import {useSyncExternalStore} from 'react'

/** A value that does not belong into the store, and that components follow all the same. */
export function createObservable<Value>(initialValue: Value) {
  let value = initialValue
  const listeners = new Set<() => void>()
  const get = () => value
  function subscribe(listener: () => void) {
    listeners.add(listener)
    return () => {
      listeners.delete(listener)
    }
  }
  return {
    get,
    set(next: Value) {
      value = next
      for (const listener of listeners) listener()
    },
    subscribe,
    useValue: () => useSyncExternalStore(subscribe, get),
  }
}
