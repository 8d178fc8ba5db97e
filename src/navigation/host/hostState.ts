import {useSyncExternalStore} from 'react'

import type {ScreenOptions} from './host.types'
import {emptyTree, type Tree} from './model'

export interface HostState {
  tree: Tree
  defaultOptions: ScreenOptions
}

let state: HostState = {tree: emptyTree, defaultOptions: {}}
const listeners = new Set<() => void>()

export const hostState = () => state

export function changeHostState(change: Partial<HostState>) {
  state = {...state, ...change}
  for (const listener of listeners) listener()
}

export function onHostStateChange(listener: () => void): () => void {
  listeners.add(listener)
  return () => {
    listeners.delete(listener)
  }
}

/** The selected value must keep its identity while nothing about it changed. */
export const useHostState = <Value>(select: (state: HostState) => Value): Value =>
  useSyncExternalStore(onHostStateChange, () => select(state))
