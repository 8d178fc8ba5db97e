import type {Dialogs} from './dialogs.types'
import {showDrawnActionSheet} from './showDrawnActionSheet'
import {showDialog} from './waitingDialogs'

export const showAlert: Dialogs['showAlert'] = (
  title,
  message,
  buttons = [{text: 'OK'}],
  {cancelable: isCancelable = false} = {},
) => showDialog({kind: 'alert', title, message, buttons, isCancelable})

export const showActionSheet: Dialogs['showActionSheet'] = (sheet, look = {}) =>
  showDrawnActionSheet(sheet, look)
