import {createObservable} from '../observable/createObservable'
import {userPause} from '../presses/userPause'
import type {
  ActionSheetContent,
  ActionSheetLook,
  AlertButton,
  Dialogs,
  MenuItem,
} from './dialogs.types'
import type {Anchor} from './sheetPlacement'

export interface ActionSheetDialog {
  kind: 'actionSheet'
  sheet: ActionSheetContent
  look: ActionSheetLook
  /** The control beside which it stands. Without one it is at the lower edge of the window. */
  anchor?: Anchor
}

export interface AlertDialog {
  kind: 'alert'
  title: string
  message: string | undefined
  buttons: readonly AlertButton[]
  isCancelable: boolean
  isUninvited: boolean
}

/** A dialog in the queue. */
type Dialog =
  | AlertDialog
  | ActionSheetDialog
  | {
      kind: 'menu'
      items: readonly MenuItem[]
      /** Where in the window it opens. */
      x: number
      y: number
    }

export type ShownDialog = Dialog & {key: number}

/** Only the first one is shown. */
const dialogs = createObservable<readonly ShownDialog[]>([])
let lastKey = 0

export const showDialog = (dialog: Dialog) =>
  dialogs.set([...dialogs.get(), {...dialog, key: ++lastKey}])

export const showWaitingAlert: Dialogs['showAlert'] = (
  title,
  message,
  buttons = [{text: 'OK'}],
  {cancelable: isCancelable = false, isUninvited = false} = {},
) => showDialog({kind: 'alert', title, message, buttons, isCancelable, isUninvited})

/** Delays an alert that the user has not asked for until he pauses, and has answered what he is asked. */
export const delayUntilPause =
  (showAlert: Dialogs['showAlert']): Dialogs['showAlert'] =>
  async (...alert) => {
    const {isUninvited = false, isStillWanted} = alert[3] ?? {}
    if (isUninvited) await userPause()
    while (isUninvited && dialogs.get().length > 0) {
      await dialogsChange()
      await userPause()
    }
    if (isStillWanted?.() !== false) showAlert(...alert)
  }

const dialogsChange = () =>
  new Promise<void>(resolve => {
    const stop = dialogs.subscribe(() => {
      stop()
      resolve()
    })
  })

export const closeDialog = ({key}: ShownDialog) =>
  dialogs.set(dialogs.get().filter(dialog => dialog.key !== key))

export const useShownDialog = (): ShownDialog | undefined => dialogs.useValue()[0]
