import {useEffect, useInsertionEffect, useRef} from 'react'
import {useStore} from 'react-redux'

import type {RootState} from './rootReducer'

/** Calls back for every change of a value in the store since the first render, without rendering the caller
 * again, even for a change that is undone before React would render. */
export function useEveryChange<Value>(
  select: (state: RootState) => Value,
  onChange: (next: Value, before: Value) => void,
) {
  const store = useStore<RootState>()
  // Only the newest is kept: the first could be a list of a thousand vehicles.
  const seen = useRef<{value: Value} | null>(null)
  if (seen.current === null) seen.current = {value: select(store.getState())}
  const latest = useRef({select, onChange})
  useInsertionEffect(() => {
    latest.current = {select, onChange}
  })
  useEffect(() => {
    const look = () => {
      const next = latest.current.select(store.getState())
      const before = seen.current
      if (!before || Object.is(next, before.value)) return
      seen.current = {value: next}
      latest.current.onChange(next, before.value)
    }
    look()
    return store.subscribe(look)
  }, [store])
}
