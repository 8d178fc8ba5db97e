import {type RefObject, useEffect} from 'react'

/** In points: a press that moves further is a drag. */
const TOLERANCE = 8

const distance = (a: MouseEvent, b: MouseEvent) =>
  Math.hypot(a.clientX - b.clientX, a.clientY - b.clientY)

/** Prevents a drag from pressing what lies under the pointer. */
export function useClickGuard(guarded: RefObject<unknown>) {
  useEffect(() => {
    const element = guarded.current
    if (!(element instanceof HTMLElement)) return
    let pressed: PointerEvent | undefined
    let isDrag = false
    const onPointerDown = (event: PointerEvent) => {
      pressed = event
      isDrag = false
    }
    const onPointerMove = (event: PointerEvent) => {
      const isHeld = event.buttons > 0
      if (isDrag || !isHeld || !pressed || distance(event, pressed) <= TOLERANCE) return
      isDrag = true
      // This event makes browsers cancel the press of a control.
      pressed.target?.dispatchEvent(new Event('dragstart', {bubbles: true}))
    }
    const onClick = (event: MouseEvent) => {
      // Clicks of a key or a screen reader have no pointer. A drag may end where it began.
      const isFromPointer = event.detail > 0
      if (isFromPointer && pressed && (isDrag || distance(event, pressed) > TOLERANCE))
        event.stopPropagation()
    }
    element.addEventListener('pointerdown', onPointerDown, true)
    element.addEventListener('pointermove', onPointerMove, true)
    element.addEventListener('click', onClick, true)
    return () => {
      element.removeEventListener('pointerdown', onPointerDown, true)
      element.removeEventListener('pointermove', onPointerMove, true)
      element.removeEventListener('click', onClick, true)
    }
  }, [guarded])
}
