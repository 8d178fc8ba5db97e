import {ActionSheetIOS, Alert, findNodeHandle, Platform} from 'react-native'

import type {Dialogs} from './dialogs.types'
import {showDrawnActionSheet} from './showDrawnActionSheet'
import {delayUntilPause, showWaitingAlert} from './waitingDialogs'

/** Android drops an open alert when the next one is shown, and its buttons would never be called. */
export const showAlert = delayUntilPause((title, message, buttons, options) =>
  Platform.OS === 'ios'
    ? Alert.alert(title, message, buttons && [...buttons], options)
    : showWaitingAlert(title, message, buttons, options),
)

export const showActionSheet: Dialogs['showActionSheet'] = (sheet, look = {}) => {
  // Android has no action sheet of its own.
  if (Platform.OS !== 'ios') return showDrawnActionSheet(sheet, look)
  const {title, message, options, anchor} = sheet
  ActionSheetIOS.showActionSheetWithOptions(
    {
      title,
      message,
      options: [...options.map(option => option.title), 'Cancel'],
      cancelButtonIndex: options.length,
      destructiveButtonIndex: options.flatMap(({isDestructive}, index) =>
        isDestructive ? index : [],
      ),
      anchor: findNodeHandle(anchor?.current ?? null) ?? undefined,
      tintColor: look.tintColor,
      userInterfaceStyle: look.userInterfaceStyle,
    },
    index => options[index]?.onPress(),
  )
}
