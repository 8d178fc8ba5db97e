import {
  Children,
  type ReactNode,
  type Ref,
  useCallback,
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

import {easeOut} from '@/components/Motion/easings'

import {useMouse} from './useMouse'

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
  style?: StyleProp<ViewStyle>
}

/** Pages side by side, of which a swipe turns one. */
export function Pager({children, enabled = true, offset, pageWidth, ref, style}: PagerProps) {
  const pages = Children.toArray(children)
  const lastIndex = Math.max(0, pages.length - 1)
  const root = useRef<View>(null)
  const startOffset = useSharedValue(0)
  const [currentIndex, setCurrentIndex] = useState(() => Math.round(offset.get() / pageWidth))

  const scrollToIndex = useCallback(
    (index: number, isAnimated = true) => {
      'worklet'
      const target = Math.max(0, Math.min(lastIndex, index)) * pageWidth
      offset.set(isAnimated ? withTiming(target, {duration: 250, easing: easeOut}) : target)
    },
    [lastIndex, offset, pageWidth],
  )
  useImperativeHandle(ref, () => ({scrollToIndex}), [scrollToIndex])

  const turn = useCallback(
    (by: 1 | -1) => {
      if (enabled) scrollToIndex(Math.round(offset.get() / pageWidth) + by)
    },
    [enabled, offset, pageWidth, scrollToIndex],
  )
  useMouse(root, turn)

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
          const wanted = startOffset.get() - translationX
          const end = lastIndex * pageWidth
          const beyond = wanted < 0 ? wanted : Math.max(0, wanted - end)
          offset.set(wanted - (beyond * 2) / 3)
        })
        .onEnd(({velocityX}) => {
          const moved = offset.get() - startOffset.get() - velocityX * 0.15
          const turned = Math.abs(moved) > pageWidth * 0.3 ? Math.sign(moved) : 0
          scrollToIndex(Math.round(startOffset.get() / pageWidth) + turned)
        }),
    [enabled, lastIndex, offset, pageWidth, scrollToIndex, startOffset],
  )
  const slide = useAnimatedStyle(() => ({transform: [{translateX: -offset.get()}]}))

  return (
    <GestureDetector gesture={pan}>
      <View ref={root} collapsable={false} style={[styles.window, style]}>
        <Animated.View style={[styles.strip, {width: pages.length * pageWidth}, slide]}>
          {pages.map((page, index) => (
            <View
              key={typeof page === 'object' && 'key' in page ? page.key : index}
              {...(index !== currentIndex && forTheEyeAlone)}
              style={{width: pageWidth, height: '100%'}}
            >
              {page}
            </View>
          ))}
        </Animated.View>
      </View>
    </GestureDetector>
  )
}

/** A page beside the one that the user sees. The browser would scroll to it when the focus reached one
 * of its controls, and the pager would not know. */
const forTheEyeAlone = {
  inert: true,
  accessibilityElementsHidden: true,
  importantForAccessibility: 'no-hide-descendants',
} as const

const styles = StyleSheet.create({
  window: {overflow: 'hidden'},
  strip: {flexDirection: 'row', height: '100%'},
})
