import {useMemo} from 'react'
import {Gesture, State} from 'react-native-gesture-handler'
import {type SharedValue, useSharedValue} from 'react-native-reanimated'

import {inputTime} from '@/components/Motion/inputTime'
import {releaseVelocity} from '@/components/Motion/releaseVelocity'

/** A movement that is at least this long (points) and this short (milliseconds) turns the page, even if it has
 * too few events to measure a speed. */
const FLICK = {time: 250, distance: 24}

/** In points: how far a finger has to move before its direction is clear. */
const CLEAR = 5

interface Swipe {
  enabled?: boolean
  /** How far the pages have moved to the left, in points. */
  offset: SharedValue<number>
  pageWidth: number
  lastIndex: number
  /** The index of the page that the pager is moving to. */
  heading: SharedValue<number | null>
  /** The state when the finger came down. */
  start: SharedValue<{offset: number; index: number}>
  /** A worklet. */
  turnTo: (index: number) => void
}

/** The gesture that moves the pages with the finger and turns them. */
export function useSwipe({
  enabled = true,
  heading,
  lastIndex,
  offset,
  pageWidth,
  start,
  turnTo,
}: Swipe) {
  const touched = useSharedValue({x: 0, y: 0, time: 0})
  const draggedAt = useSharedValue(0)
  return useMemo(
    () =>
      Gesture.Pan()
        .enabled(enabled)
        // Activated by hand, because limits for both directions would reject a quick finger, which has passed
        // both at its first event.
        .manualActivation(true)
        .onTouchesDown(({allTouches: [finger]}) => {
          if (finger) touched.set({x: finger.absoluteX, y: finger.absoluteY, time: inputTime()})
        })
        .onTouchesMove(({allTouches: [finger], state}, gesture) => {
          if (!finger || state !== State.BEGAN) return
          const sideways = Math.abs(finger.absoluteX - touched.get().x)
          const upright = Math.abs(finger.absoluteY - touched.get().y)
          if (Math.max(sideways, upright) < CLEAR) return
          if (sideways > upright) gesture.activate()
          else gesture.fail()
        })
        .onStart(() => {
          draggedAt.set(inputTime())
          // Another turn before a page has arrived counts from that page.
          const index = heading.get() ?? Math.round(offset.get() / pageWidth)
          heading.set(null)
          start.set({offset: offset.get(), index})
        })
        .onUpdate(({translationX}) => {
          draggedAt.set(inputTime())
          const wanted = start.get().offset - translationX
          const end = lastIndex * pageWidth
          const beyond = wanted < 0 ? wanted : Math.max(0, wanted - end)
          offset.set(wanted - (beyond * 2) / 3)
        })
        .onEnd(({absoluteX, velocityX}) => {
          const {x, time} = touched.get()
          const dragged = x - absoluteX
          const isFlick = inputTime() - time < FLICK.time && Math.abs(dragged) >= FLICK.distance
          const thrown = releaseVelocity(velocityX, draggedAt.get()) * 0.15
          const isTurned = isFlick || Math.abs(dragged - thrown) > pageWidth * 0.3
          turnTo(start.get().index + (isTurned ? Math.sign(dragged - thrown) : 0))
        }),
    [draggedAt, enabled, heading, lastIndex, offset, pageWidth, start, touched, turnTo],
  )
}
