import {createObservable} from '../observable/createObservable'
import {userPause} from '../presses/userPause'
import type {
  ActionSheetContent,
  ActionSheetLook,
  AlertButton,
  Dialogs,
  MenuItem,
} from './dialogs.types'
import type {SheetPlacement} from './sheetPlacement'

export interface ActionSheetDialog {
  kind: 'actionSheet'
  sheet: ActionSheetContent
  look: ActionSheetLook
  /** At the lower edge of the window, unless it is given. */
  placement?: SheetPlacement
}

export interface AlertDialog {
  kind: 'alert'
  title: string
  message: string | undefined
  buttons: readonly AlertButton[]
  isCancelable: boolean
  isUninvited: boolean
}

/** A dialog that waits for its turn. */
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

/** The first one is shown, the others wait for their turn. */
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

/** What nobody has asked for is shown once the user pauses. */
export const atGoodTime =
  (showAlert: Dialogs['showAlert']): Dialogs['showAlert'] =>
  (...alert) => {
    if (alert[3]?.isUninvited) void userPause().then(() => showAlert(...alert))
    else showAlert(...alert)
  }

export const closeDialog = ({key}: ShownDialog) =>
  dialogs.set(dialogs.get().filter(dialog => dialog.key !== key))

export const useShownDialog = (): ShownDialog | undefined => dialogs.useValue()[0]
