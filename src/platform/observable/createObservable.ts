/*
 * Keeps one value in a closure, next to the listeners that want to hear of changes; useValue
 * connects both to React, so that components render again with the new value.
 */
import {useSyncExternalStore} from 'react'

/** A value outside the store that components can follow. */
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
      // Stored before the listeners are called, because they read it through get.
      value = next
      for (const listener of listeners) listener()
    },
    subscribe,
    useValue: () => useSyncExternalStore(subscribe, get),
  }
}
