import {ActionSheetIOS, Alert, Platform} from 'react-native'

import type {Dialogs} from './dialogs.types'
import {showDialog} from './waitingDialogs'

export const showAlert: Dialogs['showAlert'] = (title, message, buttons, options) =>
  Alert.alert(title, message, buttons && [...buttons], options)

export const showActionSheet: Dialogs['showActionSheet'] = (options, onSelect) => {
  // Android has no action sheet of its own.
  if (Platform.OS !== 'ios') return showDialog({kind: 'actionSheet', options, onSelect})
  const {title, message, cancelButtonIndex, destructiveButtonIndex, anchor} = options
  ActionSheetIOS.showActionSheetWithOptions(
    {
      title,
      message,
      options: [...options.options],
      cancelButtonIndex,
      destructiveButtonIndex,
      anchor,
      tintColor: options.tintColor,
      userInterfaceStyle: options.userInterfaceStyle,
    },
    onSelect,
  )
}
