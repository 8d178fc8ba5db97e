import {type RefObject, useEffect} from 'react'
import type {View} from 'react-native'

import {useClickGuard} from '@/components/Pressable/useClickGuard'

/** One push on a track pad sends events for a while after the fingers have left it. */
const REST_BETWEEN_TURNS = 350

/** Turns pages by wheel and track pad, and keeps a drag from pressing what lies under the pointer. */
export function useMouse(pager: RefObject<View | null>, turn: (pages: 1 | -1) => void) {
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
    element.addEventListener('wheel', onWheel, {passive: false})
    return () => element.removeEventListener('wheel', onWheel)
  }, [pager, turn])
}
