import {type RefObject, useLayoutEffect} from 'react'
import {Keyboard, type ScrollViewInstance, TextInput} from 'react-native'

import {useIsScreenFocused} from '@/navigation/context/useIsScreenFocused'
import {isIOS} from '@/platform/device/operatingSystem'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

/** In points: between the field and the keyboard. */
const GAP = 10

/** Scrolls the page of a screen to the field in use, once the keyboard has taken the place of what is below. Android
 * does so by itself. */
export function useFieldInSight(page: RefObject<ScrollViewInstance | null>, isEnabled: boolean) {
  const isInUse = useIsScreenFocused() && isEnabled
  const show = useLatestCallback(() => {
    if (!isInUse) return
    const field = TextInput.State.currentlyFocusedInput()
    const list = page.current?.getNativeScrollRef()
    if (!field || !list) return
    const hidden = field.getBoundingClientRect().bottom + GAP - list.getBoundingClientRect().bottom
    if (hidden > 0) page.current?.scrollTo({y: list.scrollTop + hidden})
  })
  // Before the effects of the fields, one of which may know a better place.
  useLayoutEffect(() => {
    if (!isIOS()) return
    const opening = Keyboard.addListener('keyboardDidShow', show)
    return () => opening.remove()
  }, [show])
}
