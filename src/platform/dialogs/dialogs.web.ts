import type {Dialogs} from './dialogs.types'
import {showDrawnActionSheet} from './showDrawnActionSheet'
import {showWaitingAlert} from './waitingDialogs'

export const showAlert = showWaitingAlert

export const showActionSheet: Dialogs['showActionSheet'] = (sheet, look = {}) =>
  showDrawnActionSheet(sheet, look)
