import {Dimensions} from 'react-native'

import type {ActionSheetContent, ActionSheetLook} from './dialogs.types'
import {showDialog} from './waitingDialogs'

/** Smaller windows have the sheet at their lower edge: even a phone held sideways has no room beside the
 * control. */
const MIN_SIZE_FOR_ANCHOR = 600

export function showDrawnActionSheet(sheet: ActionSheetContent, look: ActionSheetLook) {
  const window = Dimensions.get('window')
  const anchor = sheet.anchor?.current
  if (!anchor || Math.min(window.width, window.height) < MIN_SIZE_FOR_ANCHOR)
    return showDialog({kind: 'actionSheet', sheet, look})
  anchor.measureInWindow((x, y, width, height) => {
    showDialog({kind: 'actionSheet', sheet, look, anchor: {x, y, width, height}})
  })
}
