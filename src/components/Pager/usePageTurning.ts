import {isEqual} from 'es-toolkit'
import {useCallback, useEffect, useRef, useState} from 'react'
import {
  type SharedValue,
  useAnimatedReaction,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

import {easeOut} from '@/components/Motion/easings'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import {useSwipe} from './useSwipe'

interface Turning {
  enabled: boolean
  /** One for each page. */
  keys: readonly string[]
  offset: SharedValue<number>
  pageWidth: number
  onSettle?: (index: number) => void
}

/** Moves the pages of a pager: with the finger, to a given page, and along when pages are added or removed. */
export function usePageTurning({enabled, keys, offset, onSettle, pageWidth}: Turning) {
  const lastIndex = Math.max(0, keys.length - 1)
  const start = useSharedValue({offset: 0, index: 0})
  /** The index of the page that the pager is moving to. */
  const heading = useSharedValue<number | null>(null)
  const [currentIndex, setCurrentIndex] = useState(() => Math.round(offset.get() / pageWidth))

  const turnTo = useCallback(
    (index: number) => {
      'worklet'
      const target = Math.max(0, Math.min(lastIndex, index))
      const animation = {duration: 250, easing: easeOut}
      heading.set(target)
      offset.set(
        withTiming(target * pageWidth, animation, hasArrived => {
          if (!hasArrived) return
          heading.set(null)
          if (onSettle) scheduleOnRN(onSettle, target)
        }),
      )
    },
    [heading, lastIndex, offset, onSettle, pageWidth],
  )
  const jumpTo = useCallback(
    (index: number) => {
      const target = Math.max(0, Math.min(lastIndex, index))
      heading.set(null)
      offset.set(target * pageWidth)
      onSettle?.(target)
    },
    [heading, lastIndex, offset, onSettle, pageWidth],
  )

  const pan = useSwipe({enabled, heading, lastIndex, offset, pageWidth, start, turnTo})

  // Called after the gesture is created, because React treats values passed to a hook as changed by it.
  useKeptPage({currentIndex, heading, jumpTo, keys, pageWidth, start, turnTo})

  const turn = useCallback(
    (by: 1 | -1) => {
      if (!enabled) return
      // Another turn before a page has arrived counts from that page.
      turnTo((heading.get() ?? Math.round(offset.get() / pageWidth)) + by)
    },
    [enabled, heading, offset, pageWidth, turnTo],
  )

  useAnimatedReaction(
    () => Math.round(offset.get() / pageWidth),
    (index, before) => {
      // The reaction may run for the first time after the first turn.
      if (index !== before) scheduleOnRN(setCurrentIndex, index)
    },
    [pageWidth],
  )
  return {currentIndex, jumpTo, pan, turn, turnTo}
}

interface Pages {
  currentIndex: number
  heading: SharedValue<number | null>
  keys: readonly string[]
  pageWidth: number
  /** The state when the finger came down. */
  start: SharedValue<{offset: number; index: number}>
  jumpTo: (index: number) => void
  turnTo: (index: number) => void
}

/** Keeps the current page when the window changes its size or other pages are removed, and lets a moving page
 * arrive at its new place. If the current page itself is removed, the last one replaces it. */
function useKeptPage({currentIndex, heading, jumpTo, keys, pageWidth, start, turnTo}: Pages) {
  const laidOut = useRef({keys, pageWidth})
  const keepPage = useLatestCallback(() => {
    const before = laidOut.current
    laidOut.current = {keys, pageWidth}
    const placeOf = (index: number) => {
      const place = keys.indexOf(before.keys[index] ?? '')
      return place < 0 ? index : place
    }
    const haveMoved = !isEqual(keys, before.keys)
    if (haveMoved) {
      const {index, offset} = start.get()
      const place = placeOf(index)
      start.set({index: place, offset: offset + (place - index) * pageWidth})
    }
    const headingBefore = haveMoved ? heading.get() : null
    if (headingBefore !== null) turnTo(placeOf(headingBefore))
    else if (pageWidth !== before.pageWidth || currentIndex > Math.max(0, keys.length - 1)) {
      jumpTo(placeOf(currentIndex))
    }
  })
  const order = keys.join()
  useEffect(() => keepPage(), [currentIndex, keepPage, order, pageWidth])
}
