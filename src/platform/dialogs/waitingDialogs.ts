import {useSyncExternalStore} from 'react'

import type {ActionSheetOptions, AlertButton, MenuItem} from './dialogs.types'

/** A dialog that the application draws itself. */
export type Dialog =
  | {
      kind: 'alert'
      title: string
      message: string | undefined
      buttons: readonly AlertButton[]
      isCancelable: boolean
    }
  | {kind: 'actionSheet'; options: ActionSheetOptions; onSelect: (index: number) => void}
  | {
      kind: 'menu'
      items: readonly MenuItem[]
      /** Where in the window it opens. */
      x: number
      y: number
      onSelect: (title: string) => void
    }

/** The first one is shown, the others wait for their turn. */
let dialogs: readonly Dialog[] = []
const listeners = new Set<() => void>()

function change(next: readonly Dialog[]) {
  dialogs = next
  for (const listener of listeners) listener()
}

function subscribe(listener: () => void) {
  listeners.add(listener)
  return () => {
    listeners.delete(listener)
  }
}

export const showDialog = (dialog: Dialog) => change([...dialogs, dialog])

export const closeDialog = (closed: Dialog) => change(dialogs.filter(dialog => dialog !== closed))

export const useShownDialog = (): Dialog | undefined =>
  useSyncExternalStore(subscribe, () => dialogs[0])
