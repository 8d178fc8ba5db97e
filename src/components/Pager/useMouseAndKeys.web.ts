import {type RefObject, useEffect} from 'react'
import type {ViewInstance} from 'react-native'

import {useClickGuard} from '@/components/Pressable/useClickGuard'

/** In milliseconds. A track pad keeps sending events for a while after the fingers have left it. */
const REST_BETWEEN_TURNS = 350

/** Turns pages by wheel, track pad and arrow keys, and prevents drags from pressing what lies under the
 * pointer. */
export function useMouseAndKeys(
  pager: RefObject<ViewInstance | null>,
  turn: (pages: 1 | -1) => void,
) {
  useClickGuard(pager)
  useEffect(() => {
    const element: unknown = pager.current
    if (!(element instanceof HTMLElement)) return
    let turnedAt = Number.NEGATIVE_INFINITY
    const onWheel = (event: WheelEvent) => {
      if (Math.abs(event.deltaX) <= Math.abs(event.deltaY)) return
      event.preventDefault()
      if (event.timeStamp - turnedAt < REST_BETWEEN_TURNS) return
      turnedAt = event.timeStamp
      turn(event.deltaX > 0 ? 1 : -1)
    }
    const onKeyDown = ({key, target}: KeyboardEvent) => {
      // Controls in a page use the arrow keys themselves.
      if (target !== element) return
      if (key === 'ArrowRight') turn(1)
      if (key === 'ArrowLeft') turn(-1)
    }
    element.addEventListener('wheel', onWheel, {passive: false})
    element.addEventListener('keydown', onKeyDown)
    return () => {
      element.removeEventListener('wheel', onWheel)
      element.removeEventListener('keydown', onKeyDown)
    }
  }, [pager, turn])
}
