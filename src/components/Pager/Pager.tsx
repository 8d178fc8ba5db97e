import {isEqual} from 'es-toolkit'
import {
  Children,
  type ReactNode,
  type Ref,
  useCallback,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {GestureDetector} from 'react-native-gesture-handler'
import Animated, {
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

import {outOfReach} from '@/components/Layout/outOfReach'
import {easeOut} from '@/components/Motion/easings'

import {useKeptFocus} from './useKeptFocus'
import {useMouseAndKeys} from './useMouseAndKeys'
import {useSwipe} from './useSwipe'

export interface PagerHandle {
  scrollToIndex(index: number, isAnimated?: boolean): void
}

interface PagerProps {
  ref?: Ref<PagerHandle>
  /** How far the pages have moved to the left, in points. Whoever follows it moves with the finger. */
  offset: SharedValue<number>
  pageWidth: number
  /** Each is one page. */
  children: ReactNode
  enabled?: boolean
  /** Pages further than this from the current one are not drawn. */
  reach?: number
  /** Called when the pages have come to rest, also when that is where they started. */
  onSettle?: (index: number) => void
  /** Names the pages for screen readers. The arrow keys turn them when they have a name, which is for
   * pages that nothing else turns by keyboard. */
  accessibilityLabel?: string
  style?: StyleProp<ViewStyle>
}

/** Pages side by side, of which a swipe turns one. */
export function Pager({
  accessibilityLabel,
  children,
  enabled = true,
  offset,
  onSettle,
  pageWidth,
  reach = Number.POSITIVE_INFINITY,
  ref,
  style,
}: PagerProps) {
  const pages = Children.toArray(children)
  const lastIndex = Math.max(0, pages.length - 1)
  const root = useRef<View>(null)
  const start = useSharedValue({offset: 0, index: 0})
  /** The page that is on its way. */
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
  useImperativeHandle(
    ref,
    () => ({scrollToIndex: (index, isAnimated = true) => (isAnimated ? turnTo : jumpTo)(index)}),
    [jumpTo, turnTo],
  )

  const pan = useSwipe({enabled, heading, lastIndex, offset, pageWidth, start, turnTo})

  // After the gesture: what a hook is given counts as changed by it from then on.
  useKeptPage({currentIndex, heading, jumpTo, keys: pages.map(keyOf), pageWidth, start, turnTo})

  const turn = useCallback(
    (by: 1 | -1) => {
      if (!enabled) return
      // Who turns on before a page has arrived means the one after it.
      turnTo((heading.get() ?? Math.round(offset.get() / pageWidth)) + by)
    },
    [enabled, heading, offset, pageWidth, turnTo],
  )
  useMouseAndKeys(root, turn)
  useKeptFocus(root, currentIndex)

  useAnimatedReaction(
    () => Math.round(offset.get() / pageWidth),
    (index, before) => {
      // The first look may come after the first turn.
      if (index !== before) scheduleOnRN(setCurrentIndex, index)
    },
    [pageWidth],
  )

  const slide = useAnimatedStyle(() => ({transform: [{translateX: -offset.get()}]}))

  return (
    <GestureDetector gesture={pan}>
      <View
        ref={root}
        collapsable={false}
        {...(accessibilityLabel && {
          role: 'group',
          'aria-label': accessibilityLabel,
          tabIndex: 0,
        })}
        style={[styles.window, style]}
      >
        <Animated.View
          pointerEvents="box-none"
          style={[styles.strip, {width: pages.length * pageWidth}, slide]}
        >
          {pages.map(
            (page, index) =>
              Math.abs(index - currentIndex) <= reach && (
                <View
                  key={keyOf(page, index)}
                  // The browser would scroll to a page when the focus reached one of its controls, and
                  // the pager would not know.
                  {...(index !== currentIndex && outOfReach)}
                  style={[styles.page, {left: index * pageWidth, width: pageWidth}]}
                >
                  {page}
                </View>
              ),
          )}
        </Animated.View>
      </View>
    </GestureDetector>
  )
}

const keyOf = (page: ReturnType<typeof Children.toArray>[number], index: number) =>
  (typeof page === 'object' && 'key' in page && page.key) || String(index)

interface Pages {
  currentIndex: number
  heading: SharedValue<number | null>
  keys: readonly string[]
  pageWidth: number
  /** Where the finger has taken the pages. */
  start: SharedValue<{offset: number; index: number}>
  jumpTo: (index: number) => void
  turnTo: (index: number) => void
}

/** The page stays the current one when the window changes its size or others go, and one that is on its way
 * arrives at the place that it has by then. The last one takes the place of a page that is gone. */
function useKeptPage({currentIndex, heading, jumpTo, keys, pageWidth, start, turnTo}: Pages) {
  const laidOut = useRef({keys, pageWidth})
  useEffect(() => {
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
  }, [currentIndex, keys.join(), pageWidth])
}

const styles = StyleSheet.create({
  window: {overflow: 'hidden'},
  strip: {height: '100%'},
  // What a page leaves free belongs to the window, which says by its style whether it takes touches.
  page: {position: 'absolute', height: '100%', pointerEvents: 'box-none'},
})
