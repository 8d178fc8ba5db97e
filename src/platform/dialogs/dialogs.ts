import {ActionSheetIOS, Alert, findNodeHandle, Platform} from 'react-native'

import type {Dialogs} from './dialogs.types'
import {showDrawnActionSheet} from './showDrawnActionSheet'
import {atGoodTime, showWaitingAlert} from './waitingDialogs'

/** Android drops the alert that is there for the next one, and nobody would hear of it again. */
export const showAlert = atGoodTime((title, message, buttons, options) =>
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
