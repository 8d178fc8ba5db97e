import {useSyncExternalStore} from 'react'
import {Keyboard} from 'react-native'

import {isIOS} from '@/platform/device/operatingSystem'
import {useNavigationBarHeight} from '@/platform/safeArea/safeArea'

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

/** How far a screen or overlay has to end above the lower edge of the window, for Android's own bar and the keyboard.
 * Android's keyboard lies over the window, and once a page is shorter, its scroll view brings the focused field
 * into sight. On iOS a page with a field does that itself. */
export function useCoveredBottom(key: number): number {
  const barHeight = useNavigationBarHeight()
  const isInUse = useHostState(({tree}) => isFocused(tree, key))
  // Android tells how far it reaches above its own buttons.
  const keyboardHeight = useSyncExternalStore(onKeyboardChange, () => Keyboard.metrics()?.height)
  return isIOS() || !isInUse || keyboardHeight === undefined
    ? barHeight
    : barHeight + keyboardHeight
}
