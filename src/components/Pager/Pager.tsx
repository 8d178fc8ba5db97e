import {Children, type ReactNode, type Ref, useImperativeHandle, useRef} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {GestureDetector} from 'react-native-gesture-handler'
import Animated, {type SharedValue, useAnimatedStyle} from 'react-native-reanimated'

import {outOfReach} from '@/platform/accessibility/outOfReach'

import {useKeptFocus} from './useKeptFocus'
import {useMouseAndKeys} from './useMouseAndKeys'
import {useTurning} from './useTurning'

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
  const root = useRef<View>(null)
  const {currentIndex, jumpTo, pan, turn, turnTo} = useTurning({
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

const styles = StyleSheet.create({
  window: {overflow: 'hidden'},
  strip: {height: '100%'},
  // What a page leaves free belongs to the window, which says by its style whether it takes touches.
  page: {position: 'absolute', height: '100%', pointerEvents: 'box-none'},
})
