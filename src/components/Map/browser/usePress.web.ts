import {type KeyboardEvent, type RefObject, useEffect} from 'react'

import {useSurface} from './surface'

/** Makes an element of the map pressable by pointer and keyboard. Returns the props that it needs. */
export function usePress(element: RefObject<Element | null>, press: (() => void) | undefined) {
  const {presses} = useSurface()
  useEffect(() => {
    if (element.current && press) return presses.on(element.current, press)
  })
  if (!press) return {}
  return {
    role: 'button',
    tabIndex: 0,
    onKeyDown(event: KeyboardEvent) {
      if (event.target !== event.currentTarget) return
      if (event.key !== 'Enter' && event.key !== ' ') return
      event.preventDefault()
      press()
    },
  }
}
