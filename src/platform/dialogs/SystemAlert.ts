import {useEffect} from 'react'
import {Alert} from 'react-native'

import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import type {AlertDialog} from './waitingDialogs'

interface Props {
  alert: AlertDialog
  onClose: () => void
}

/** Shows the phone's own alert, and shows it again when Android has recreated the window and lost it. */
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
