import {Children, type ReactNode, type Ref, useImperativeHandle, useRef} from 'react'
import {
  Platform,
  type StyleProp,
  StyleSheet,
  View,
  type ViewInstance,
  type ViewStyle,
} from 'react-native'
import {GestureDetector} from 'react-native-gesture-handler'
import Animated, {type SharedValue, useAnimatedStyle} from 'react-native-reanimated'

import {clipped} from '@/components/Layout/clipped'
import {outOfReach} from '@/platform/accessibility/outOfReach'

import {useKeptFocus} from './useKeptFocus'
import {useMouseAndKeys} from './useMouseAndKeys'
import {usePageTurning} from './usePageTurning'

export interface PagerHandle {
  scrollToIndex(index: number, isAnimated?: boolean): void
}

interface PagerProps {
  ref?: Ref<PagerHandle>
  /** How far the pages have moved to the left, in points. Follow it to move along with the finger. */
  offset: SharedValue<number>
  pageWidth: number
  /** Each child is a page. */
  children: ReactNode
  enabled?: boolean
  /** Pages farther than this from the current one are not drawn. */
  reach?: number
  /** Called when the pages have stopped, even if the page is the same as before. */
  onSettle?: (index: number) => void
  /** The name of the pages for screen readers. With a name, the arrow keys turn the pages too: give one if
   * nothing else turns them by keyboard. */
  accessibilityLabel?: string
  style?: StyleProp<ViewStyle>
}

/** Pages side by side, turned by swipes. */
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
  const root = useRef<ViewInstance>(null)
  const {currentIndex, jumpTo, pan, turn, turnTo} = usePageTurning({
    enabled,
    keys: pages.map(keyOf),
    offset,
    onSettle,
    pageWidth,
  })
  useImperativeHandle(
    ref,
    () => ({scrollToIndex: (index, isAnimated = true) => (isAnimated ? turnTo : jumpTo)(index)}),
    [jumpTo, turnTo],
  )
  useMouseAndKeys(root, turn)
  useKeptFocus(root, currentIndex)
  const slide = useAnimatedStyle(() => ({transform: [{translateX: -offset.get()}]}))

  return (
    <GestureDetector gesture={pan}>
      <View
        ref={root}
        collapsable={false}
        // On a phone the reader would stop at the pager, and not at the texts in it.
        {...(Platform.OS === 'web' &&
          accessibilityLabel && {role: 'group', 'aria-label': accessibilityLabel, tabIndex: 0})}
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
                  // Otherwise the browser would scroll to a page when one of its controls gets the focus,
                  // without the pager knowing.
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

const styles = StyleSheet.create({
  window: clipped,
  strip: {height: '100%'},
  // The free space of a page belongs to the parent, whose style says whether it takes touches.
  page: {position: 'absolute', height: '100%', pointerEvents: 'box-none'},
})
