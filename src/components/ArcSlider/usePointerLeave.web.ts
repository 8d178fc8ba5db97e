import {type RefObject, useEffect} from 'react'

import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

/** Tells when a held finger or mouse slides off an element. */
export function usePointerLeave(element: RefObject<unknown>, onLeave: () => void) {
  const leave = useLatestCallback(onLeave)
  useEffect(() => {
    const {current} = element
    if (!(current instanceof HTMLElement)) return
    // Browsers take a finger for one that is still on the element it came down on, wherever it goes.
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
