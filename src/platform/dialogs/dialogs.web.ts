import type {Dialogs} from './dialogs.types'
import {showDialog} from './waitingDialogs'

export const showAlert: Dialogs['showAlert'] = (
  title,
  message,
  buttons = [{text: 'OK'}],
  {cancelable: isCancelable = false} = {},
) => showDialog({kind: 'alert', title, message, buttons, isCancelable})

export const showActionSheet: Dialogs['showActionSheet'] = (options, onSelect) =>
  showDialog({kind: 'actionSheet', options, onSelect})
