import {useSyncExternalStore} from 'react'

import {createObservable} from '@/platform/observable/createObservable'

import type {ScreenOptions} from './host.types'
import {emptyTree, type Tree} from './model'

interface HostState {
  tree: Tree
  defaultOptions: ScreenOptions
}

const state = createObservable<HostState>({tree: emptyTree, defaultOptions: {}})

export const hostState = state.get
export const onHostStateChange = state.subscribe

export const changeHostState = (change: Partial<HostState>) =>
  state.set({...state.get(), ...change})

/** The selected value must keep its identity while nothing about it changed. */
export const useHostState = <Value>(select: (state: HostState) => Value): Value =>
  useSyncExternalStore(onHostStateChange, () => select(state.get()))
