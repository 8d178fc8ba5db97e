import {useContext, useEffect, useState} from 'react'

import {isWindowGone} from '@/platform/appWindow/appWindow'
import {createObservable} from '@/platform/observable/createObservable'

import {HostedInstanceContext} from './hostedInstance'
import {hostState, onHostStateChange} from './hostState'
import {isShown} from './model'

interface Kept {
  /** The screen or overlay. */
  key: number
  name: string
  value: unknown
}

/** What open screens had when the window was taken away, until they are drawn in the next one. */
let kept: readonly Kept[] = []

onHostStateChange(() => {
  if (kept.length > 0) kept = kept.filter(({key}) => isShown(hostState().tree, key))
})

/** Something that a component makes when it mounts, and has again when Android has given the application another window.
 * The name tells it from what else the screen keeps, and stands for one type. */
export function useKept<Value>(name: string, make: () => Value): Value {
  const {key} = useContext(HostedInstanceContext)
  const isSame = (other: Kept) => other.key === key && other.name === name
  const [value] = useState(() => {
    const found = kept.find(isSame)
    return found ? (found.value as Value) : make()
  })
  useEffect(() => {
    kept = kept.filter(other => other.key !== key || other.name !== name)
    return () => {
      if (isWindowGone() && isShown(hostState().tree, key)) kept = [...kept, {key, name, value}]
    }
  }, [key, name, value])
  return value
}

/** Like `useState`, for what the user would have to enter or choose again. */
export function useKeptState<Value>(name: string, begin: () => Value) {
  const state = useKept(name, () => createObservable(begin()))
  return [state.useValue(), state.set] as const
}
