import type {Dialogs} from './dialogs.types'
import {showDrawnActionSheet} from './showDrawnActionSheet'
import {atGoodTime, showWaitingAlert} from './waitingDialogs'

export const showAlert = atGoodTime(showWaitingAlert)

export const showActionSheet: Dialogs['showActionSheet'] = (sheet, look = {}) =>
  showDrawnActionSheet(sheet, look)
