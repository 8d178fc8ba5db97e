import {useContext, useEffect} from 'react'

import {createObservable} from '@/platform/observable/createObservable'

import {HostedInstanceContext} from './hostedInstance'
import type {Stack} from './model'

/** The keys of the screens that hold something which would be lost with them, once for each holder. */
const holders = createObservable<readonly number[]>([])

export const areChangesUnsaved = () => holders.get().length > 0

/** While a screen holds what the user has entered and not saved, only he himself closes it: a click beside its window,
 * Escape and a swipe do nothing, and what leads elsewhere asks first. */
export function useUnsavedChanges(isChanged: boolean) {
  const {key} = useContext(HostedInstanceContext)
  useEffect(() => {
    if (!isChanged) return
    holders.set([...holders.get(), key])
    return () => {
      const all = holders.get()
      holders.set(all.toSpliced(all.indexOf(key), 1))
    }
  }, [isChanged, key])
}

export function useHasUnsavedChanges({screens}: Stack): boolean {
  const keys = holders.useValue()
  return screens.some(({key}) => keys.includes(key))
}
