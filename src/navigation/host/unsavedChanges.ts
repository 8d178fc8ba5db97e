import {useContext, useEffect} from 'react'

import {createObservable} from '@/platform/observable/createObservable'

import {HostedInstanceContext} from './hostedInstance'
import type {Stack} from './model'

/** The keys of screens with unsaved changes, once for each form. */
const holders = createObservable<readonly number[]>([])

export const areChangesUnsaved = () => holders.get().length > 0

/** While a screen has unsaved changes, only the user himself closes it: a click beside its window, Escape and a
 * swipe do nothing, and links ask first. */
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
