import {useInsertionEffect, useMemo, useRef, useSyncExternalStore} from 'react'
import {useStore} from 'react-redux'

import type {RootState} from './rootReducer'

/** Stands for a state without holding it. */
const versions = new WeakMap<RootState, object>()

function versionOf(state: RootState) {
  const known = versions.get(state)
  if (known) return known
  const version = {}
  versions.set(state, version)
  return version
}

/** Reads the store, and draws the component again when what it reads changes. The hook of react-redux also remembers the
 * whole state from which it has read, and React keeps what earlier renders remember: with a thousand vehicles, old states
 * would fill a third of the memory. */
export function useSelector<Selection>(
  select: (state: RootState) => Selection,
  isEqual: (a: Selection, b: Selection) => boolean = Object.is,
): Selection {
  const {getState, subscribe} = useStore<RootState>()
  const shown = useRef<{selection: Selection}>(undefined)
  const getSelection = useMemo(() => {
    let last: {version: object; selection: Selection} | undefined
    return () => {
      const state = getState()
      const version = versionOf(state)
      if (last?.version === version) return last.selection
      const next = select(state)
      const before = last ?? shown.current
      const selection = before && isEqual(before.selection, next) ? before.selection : next
      last = {version, selection}
      return selection
    }
  }, [getState, isEqual, select])
  const selection = useSyncExternalStore(subscribe, getSelection)
  useInsertionEffect(() => {
    shown.current = {selection}
  }, [selection])
  return selection
}
