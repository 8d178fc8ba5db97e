import {useSyncExternalStore} from 'react'
import {Keyboard} from 'react-native'

import {isIOS} from '@/platform/device/operatingSystem'
import {useWindowInsets} from '@/platform/safeArea/safeArea'

import {useHostState} from './hostState'
import {isFocused} from './model'

function onKeyboardChange(listener: () => void) {
  const subscriptions = [
    Keyboard.addListener('keyboardDidShow', listener),
    Keyboard.addListener('keyboardDidHide', listener),
  ]
  return () => {
    for (const subscription of subscriptions) subscription.remove()
  }
}

/** How far a screen or overlay has to end above the edge of the window to leave room for the keyboard.
 * Android's keyboard lies over the window, and once a page is shorter, its scroll view brings the focused field
 * into sight. On iOS a page with a field does that itself. */
export function useRoomForKeyboard(key: number): number {
  const {bottom} = useWindowInsets()
  const isInUse = useHostState(({tree}) => isFocused(tree, key))
  // Android tells how far it reaches above its own buttons.
  const height = useSyncExternalStore(onKeyboardChange, () => Keyboard.metrics()?.height)
  return isIOS() || !isInUse || height === undefined ? 0 : height + bottom
}
