import {type RefObject, useEffect} from 'react'

/** Beyond it, a press and release is a drag. */
const TOLERANCE = 8

/** Keeps the end of a drag with the mouse from counting as a click on what lies under the pointer. */
export function useClickGuard(guarded: RefObject<unknown>) {
  useEffect(() => {
    const element = guarded.current
    if (!(element instanceof HTMLElement)) return
    let pressed = {x: 0, y: 0}
    const onPointerDown = ({clientX, clientY}: PointerEvent) => {
      pressed = {x: clientX, y: clientY}
    }
    const onClick = (event: MouseEvent) => {
      const distance = Math.hypot(event.clientX - pressed.x, event.clientY - pressed.y)
      // A key or a screen reader clicks without a pointer.
      if (event.detail > 0 && distance > TOLERANCE) event.stopPropagation()
    }
    element.addEventListener('pointerdown', onPointerDown, true)
    element.addEventListener('click', onClick, true)
    return () => {
      element.removeEventListener('pointerdown', onPointerDown, true)
      element.removeEventListener('click', onClick, true)
    }
  }, [guarded])
}
