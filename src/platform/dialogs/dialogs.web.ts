import type {Dialogs} from './dialogs.types'
import {showDrawnActionSheet} from './showDrawnActionSheet'
import {delayUntilPause, showWaitingAlert} from './waitingDialogs'

export const showAlert = delayUntilPause(showWaitingAlert)

export const showActionSheet: Dialogs['showActionSheet'] = (sheet, look = {}) =>
  showDrawnActionSheet(sheet, look)
