import {type RefObject, useEffect} from 'react'
import type {View} from 'react-native'

/** One push on a track pad sends events for a while after the fingers have left it. */
const REST_BETWEEN_TURNS = 350
/** Beyond it, a press and release is a drag. */
const CLICK_TOLERANCE = 8

/** Turns pages by wheel and track pad, and keeps the end of a drag from counting as a click on what
 * lies under the pointer. */
export function useMouse(pager: RefObject<View | null>, turn: (pages: 1 | -1) => void) {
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
    let pressedAt = 0
    const onPointerDown = (event: PointerEvent) => {
      pressedAt = event.clientX
    }
    const onClick = (event: MouseEvent) => {
      // A key or a screen reader clicks without a pointer.
      if (event.detail > 0 && Math.abs(event.clientX - pressedAt) > CLICK_TOLERANCE)
        event.stopPropagation()
    }
    element.addEventListener('wheel', onWheel, {passive: false})
    element.addEventListener('pointerdown', onPointerDown, true)
    element.addEventListener('click', onClick, true)
    return () => {
      element.removeEventListener('wheel', onWheel)
      element.removeEventListener('pointerdown', onPointerDown, true)
      element.removeEventListener('click', onClick, true)
    }
  }, [pager, turn])
}
