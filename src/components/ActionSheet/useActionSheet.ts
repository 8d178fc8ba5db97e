import {showActionSheet} from '@/platform/dialogs/dialogs'
import type {ActionSheetContent} from '@/platform/dialogs/dialogs.types'

import {useThemedActionSheetDefault} from './useThemedActionSheetDefault'

/** Returns the function that opens an action sheet. */
export function useActionSheet() {
  const look = useThemedActionSheetDefault()
  return (sheet: ActionSheetContent) => showActionSheet(sheet, look)
}
