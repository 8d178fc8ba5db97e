import {type RefObject, useEffect} from 'react'

import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

/** Calls back when a held finger or mouse leaves an element. */
export function usePointerLeave(element: RefObject<unknown>, onLeave: () => void) {
  const leave = useLatestCallback(onLeave)
  useEffect(() => {
    const {current} = element
    if (!(current instanceof HTMLElement)) return
    // Browsers keep sending a finger's events to the element on which it came down.
    const release = ({pointerId, target}: PointerEvent) => {
      if (target instanceof Element && target.hasPointerCapture(pointerId))
        target.releasePointerCapture(pointerId)
    }
    current.addEventListener('pointerdown', release)
    current.addEventListener('pointerleave', leave)
    return () => {
      current.removeEventListener('pointerdown', release)
      current.removeEventListener('pointerleave', leave)
    }
  }, [element, leave])
}
