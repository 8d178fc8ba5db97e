import {useEffect, useInsertionEffect, useRef, useState} from 'react'
import {useStore} from 'react-redux'

import type {RootState} from './rootReducer'

/** Calls back for every change of a value in the store since the first render, without rendering the caller
 * again, even for a change that is undone before React would render. */
export function useEveryChange<Value>(
  select: (state: RootState) => Value,
  onChange: (next: Value, before: Value) => void,
) {
  const store = useStore<RootState>()
  const [initial] = useState(() => select(store.getState()))
  const latest = useRef({select, onChange})
  useInsertionEffect(() => {
    latest.current = {select, onChange}
  })
  useEffect(() => {
    let value = initial
    const look = () => {
      const next = latest.current.select(store.getState())
      if (Object.is(next, value)) return
      const before = value
      value = next
      latest.current.onChange(next, before)
    }
    look()
    return store.subscribe(look)
  }, [initial, store])
}
