import {
  Children,
  type ReactNode,
  type Ref,
  useCallback,
  useEffect,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {Gesture, GestureDetector} from 'react-native-gesture-handler'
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
import {animationTime, releaseVelocity} from '@/components/Motion/releaseVelocity'

import {useMouseAndKeys} from './useMouseAndKeys'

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
  const startOffset = useSharedValue(0)
  const draggedAt = useSharedValue(0)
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
          if (heading.get() === target) heading.set(null)
          if (hasArrived && onSettle) scheduleOnRN(onSettle, target)
        }),
      )
    },
    [heading, lastIndex, offset, onSettle, pageWidth],
  )
  const jumpTo = useCallback(
    (index: number) => {
      const target = Math.max(0, Math.min(lastIndex, index))
      offset.set(target * pageWidth)
      onSettle?.(target)
    },
    [lastIndex, offset, onSettle, pageWidth],
  )
  useImperativeHandle(
    ref,
    () => ({scrollToIndex: (index, isAnimated = true) => (isAnimated ? turnTo : jumpTo)(index)}),
    [jumpTo, turnTo],
  )
  useKeptPage({currentIndex, lastIndex, pageWidth, jumpTo})

  const turn = useCallback(
    (by: 1 | -1) => {
      if (!enabled) return
      // Who turns on before a page has arrived means the one after it.
      turnTo((heading.get() ?? Math.round(offset.get() / pageWidth)) + by)
    },
    [enabled, heading, offset, pageWidth, turnTo],
  )
  useMouseAndKeys(root, turn)

  useAnimatedReaction(
    () => Math.round(offset.get() / pageWidth),
    (index, before) => {
      if (before !== null && index !== before) scheduleOnRN(setCurrentIndex, index)
    },
    [pageWidth],
  )

  const pan = useMemo(
    () =>
      Gesture.Pan()
        .enabled(enabled)
        .activeOffsetX([-5, 5])
        .failOffsetY([-8, 8])
        .onStart(() => {
          startOffset.set(offset.get())
        })
        .onUpdate(({translationX}) => {
          draggedAt.set(animationTime())
          const wanted = startOffset.get() - translationX
          const end = lastIndex * pageWidth
          const beyond = wanted < 0 ? wanted : Math.max(0, wanted - end)
          offset.set(wanted - (beyond * 2) / 3)
        })
        .onEnd(({velocityX}) => {
          const thrown = releaseVelocity(velocityX, draggedAt.get()) * 0.15
          const moved = offset.get() - startOffset.get() - thrown
          const turned = Math.abs(moved) > pageWidth * 0.3 ? Math.sign(moved) : 0
          turnTo(Math.round(startOffset.get() / pageWidth) + turned)
        }),
    [draggedAt, enabled, lastIndex, offset, pageWidth, startOffset, turnTo],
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
                  key={typeof page === 'object' && 'key' in page ? page.key : index}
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

interface Pages {
  currentIndex: number
  lastIndex: number
  pageWidth: number
  jumpTo: (index: number) => void
}

/** The page stays the current one when the window changes its size, and the last one takes its place
 * when there are fewer than before. */
function useKeptPage({currentIndex, lastIndex, pageWidth, jumpTo}: Pages) {
  const laidOutWidth = useRef(pageWidth)
  useEffect(() => {
    if (laidOutWidth.current === pageWidth && currentIndex <= lastIndex) return
    laidOutWidth.current = pageWidth
    jumpTo(currentIndex)
  }, [currentIndex, jumpTo, lastIndex, pageWidth])
}

const styles = StyleSheet.create({
  window: {overflow: 'hidden'},
  strip: {height: '100%'},
  // What a page leaves free belongs to the window, which says by its style whether it takes touches.
  page: {position: 'absolute', height: '100%', pointerEvents: 'box-none'},
})
