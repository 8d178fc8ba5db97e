import {useEffect} from 'react'
import {Alert} from 'react-native'

import type {AlertDialog} from './waitingDialogs'

interface Props {
  alert: AlertDialog
  onClose: () => void
}

/** Has the phone show its own alert. It does so again when Android has made the application's window anew, and
 * the alert is gone with the old one. */
export function SystemAlert({alert, onClose}: Props) {
  useEffect(() => {
    const {title, message, buttons, isCancelable} = alert
    const closing = buttons.map(({onPress, ...button}) => ({
      ...button,
      onPress() {
        onClose()
        onPress?.()
      },
    }))
    Alert.alert(title, message, closing, {cancelable: isCancelable, onDismiss: onClose})
  }, [alert])
  return null
}
