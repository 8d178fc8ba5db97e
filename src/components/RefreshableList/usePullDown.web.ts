import {type RefObject, useEffect} from 'react'

import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

/** In points: how far the list has to be pulled. */
export const PULL_TO_REFRESH = 60
/** In points: a shorter movement may still become a press. */
const SLACK = 8

interface PullListeners {
  onPull: (distance: number) => void
  onRelease: (isFarEnough: boolean) => void
}

/** The list follows the pointer more and more slowly. */
const distanceOf = (movement: number) => 2 * PULL_TO_REFRESH * (1 - Math.exp(-movement / 160))

/** Handles a finger or mouse that pulls down the list in an element from its top. */
export function usePullDown(frame: RefObject<unknown>, listeners: PullListeners) {
  const pull = useLatestCallback(listeners.onPull)
  const release = useLatestCallback(listeners.onRelease)

  useEffect(() => {
    const element = frame.current
    if (!(element instanceof HTMLElement)) return
    let startedAt: number | null = null
    let distance = 0

    const start = (y: number, target: EventTarget | null) => {
      startedAt = isAtTop(target, element) ? y : null
      distance = 0
    }
    const move = (y: number, event: Event) => {
      if (startedAt === null) return
      const movement = y - startedAt - SLACK
      // An upward movement scrolls the list.
      if (movement <= 0 && distance === 0) return
      if (event.cancelable) event.preventDefault()
      distance = distanceOf(Math.max(0, movement))
      pull(distance)
    }
    const end = () => {
      if (distance > 0) release(distance >= PULL_TO_REFRESH)
      startedAt = null
      distance = 0
    }

    const onTouchStart = ({touches, target}: TouchEvent) => start(touches[0]?.clientY ?? 0, target)
    const onTouchMove = (event: TouchEvent) => move(event.touches[0]?.clientY ?? 0, event)
    const onMouseDown = ({button, clientY, target}: MouseEvent) => {
      if (button === 0) start(clientY, target)
    }
    const onMouseMove = (event: MouseEvent) => move(event.clientY, event)
    const onSelectStart = (event: Event) => {
      if (startedAt !== null) event.preventDefault()
    }

    const stop = new AbortController()
    const {signal} = stop
    element.addEventListener('touchstart', onTouchStart, {signal, passive: true})
    element.addEventListener('touchmove', onTouchMove, {signal, passive: false})
    element.addEventListener('touchend', end, {signal})
    element.addEventListener('touchcancel', end, {signal})
    element.addEventListener('mousedown', onMouseDown, {signal})
    element.addEventListener('selectstart', onSelectStart, {signal})
    // The mouse may leave the list while it is held.
    window.addEventListener('mousemove', onMouseMove, {signal})
    window.addEventListener('mouseup', end, {signal})
    return () => stop.abort()
  }, [frame, pull, release])
}

/** Whether nothing between the touched point and the frame is scrolled down. */
function isAtTop(target: EventTarget | null, frame: HTMLElement): boolean {
  for (let node = target; node instanceof HTMLElement && node !== frame; node = node.parentElement)
    if (node.scrollTop > 0) return false
  return true
}
