import {useContext, useEffect} from 'react'

import {createObservable} from '@/platform/observable/createObservable'

import {HostedInstanceContext} from './hostedInstance'
import {hostState, onHostStateChange} from './hostState'
import {isShown, type Stack} from './model'

interface Mark {
  /** The screen. */
  key: number
  is: 'changed' | 'saving'
}

/** One for each form that is open, or still sliding out. */
const marks = createObservable<readonly Mark[]>([])

function useMark(is: Mark['is'], isSet: boolean) {
  const {key} = useContext(HostedInstanceContext)
  useEffect(() => {
    if (!isSet) return
    const mark = {key, is}
    marks.set([...marks.get(), mark])
    return () => marks.set(marks.get().filter(other => other !== mark))
  }, [is, isSet, key])
}

/** The keys of the screens with such a mark that are still open. */
const screensThatAre = (is: Mark['is']) =>
  marks
    .get()
    .filter(mark => mark.is === is && isShown(hostState().tree, mark.key))
    .map(({key}) => key)

/** While a screen has unsaved changes, only the user himself closes it: a click beside its window, Escape and a
 * swipe do nothing, and links ask first. The pieces of `components/Form` call this, and whatever keeps an entry without
 * them. */
export const useUnsavedChanges = (isChanged: boolean) => useMark('changed', isChanged)

/** While a screen saves what the user has entered, links wait for the outcome. Buttons call this while they are busy,
 * and `useBusyOverlay`. */
export const useSaving = (isSaving: boolean) => useMark('saving', isSaving)

export const areChangesUnsaved = () => screensThatAre('changed').length > 0

export function areChangesBeingSaved() {
  const changed = screensThatAre('changed')
  return screensThatAre('saving').some(key => changed.includes(key))
}

export const untilSaved = () => until(() => !areChangesBeingSaved())

/** Resolves when the screens that have unsaved changes now are closed. */
export const untilLeft = () => {
  const changed = screensThatAre('changed')
  return until(() => !changed.some(key => isShown(hostState().tree, key)))
}

const until = (isReached: () => boolean) =>
  new Promise<void>(resolve => {
    const look = () => {
      if (!isReached()) return
      for (const stop of stops) stop()
      resolve()
    }
    const stops = [marks.subscribe(look), onHostStateChange(look)]
    look()
  })

export const useHasUnsavedChanges = ({screens}: Stack) => useIsAny('changed', screens)

/** Whether the enclosing screen has unsaved changes. */
export const useIsChanged = () => useIsAny('changed', [useContext(HostedInstanceContext)])

/** Whether the enclosing screen is saving, or deleting. */
export const useIsSaving = () => useIsAny('saving', [useContext(HostedInstanceContext)])

function useIsAny(is: Mark['is'], screens: readonly {key: number}[]) {
  const all = marks.useValue()
  return screens.some(({key}) => all.some(mark => mark.is === is && mark.key === key))
}
