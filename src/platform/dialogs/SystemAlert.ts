import {useEffect} from 'react'
import {Alert} from 'react-native'

import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import {useApplicationState} from '../appState/useApplicationState'
import type {AlertDialog} from './waitingDialogs'

interface Props {
  alert: AlertDialog
  onClose: () => void
}

/** Shows the phone's own alert, anew whenever the user returns to the application: Android forgets one that it is to show
 * in the background, and takes an open one away together with the window. */
export function SystemAlert({alert, onClose}: Props) {
  const close = useLatestCallback(onClose)
  const isInFront = useApplicationState() === 'active'
  useEffect(() => {
    if (!isInFront) return
    const {title, message, buttons, isCancelable} = alert
    // The next one takes the place of this one, which then reports that it was left.
    let isReplaced = false
    const leave = () => {
      if (!isReplaced) close()
    }
    const closing = buttons.map(({onPress, ...button}) => ({
      ...button,
      onPress() {
        if (isReplaced) return
        close()
        onPress?.()
      },
    }))
    Alert.alert(title, message, closing, {cancelable: isCancelable, onDismiss: leave})
    return () => {
      isReplaced = true
    }
  }, [alert, close, isInFront])
  return null
}
