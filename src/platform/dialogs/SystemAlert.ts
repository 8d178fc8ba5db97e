import {useEffect} from 'react'
import {Alert} from 'react-native'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import type {AlertDialog} from './waitingDialogs'

interface Props {
  alert: AlertDialog
  onClose: () => void
}

/** Has the phone show its own alert. It does so again when Android has made the application's window anew, and
 * the alert is gone with the old one. */
export function SystemAlert({alert, onClose}: Props) {
  const close = useLatestCallback(onClose)
  useEffect(() => {
    const {title, message, buttons, isCancelable} = alert
    const closing = buttons.map(({onPress, ...button}) => ({
      ...button,
      onPress() {
        close()
        onPress?.()
      },
    }))
    Alert.alert(title, message, closing, {cancelable: isCancelable, onDismiss: close})
  }, [alert, close])
  return null
}
