import {showActionSheet} from '@/platform/dialogs/dialogs'
import type {ActionSheetContent} from '@/platform/dialogs/dialogs.types'

import {useThemedActionSheetDefault} from './useThemedActionSheetDefault'

/** Gives the function that lets the user choose what to do. */
export function useActionSheet() {
  const look = useThemedActionSheetDefault()
  return (sheet: ActionSheetContent) => showActionSheet(sheet, look)
}
