import {type ReactNode, useCallback, useEffect, useMemo, useRef} from 'react'
import {AccessibilityInfo, StyleSheet, View, type ViewInstance} from 'react-native'
import {Gesture, GestureDetector, GestureHandlerRootView} from 'react-native-gesture-handler'
import Animated, {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

import {defaultEase} from '@/components/Motion/easings'
import {useClickGuard} from '@/components/Pressable/useClickGuard'
import {useCouldBeSeen} from '@/platform/presses/useCouldBeSeen'

interface SlidingCardProps {
  /** What a screen reader says when the card appears. */
  announcement: string
  /** The distance between the top of the screen and the card. */
  top: number
  /** Whether a swipe upwards closes it. */
  isSwipeable?: boolean
  /** Called when the card has left the screen. */
  onClosed: () => void
  children: (close: () => void) => ReactNode
}

const motion = {duration: 250, easing: defaultEase}

/** A card that slides down from the top, over the current screen. It is the whole content of an overlay, beside
 * which the screen can still be used. */
export function SlidingCard({
  announcement,
  children,
  isSwipeable = false,
  onClosed,
  top,
}: SlidingCardProps) {
  const area = useRef<ViewInstance>(null)
  const height = useSharedValue(0)
  /** From 0 above the screen to 1 in place. */
  const position = useSharedValue(0)
  useClickGuard(area)
  const couldBeSeen = useCouldBeSeen()

  useEffect(() => {
    position.set(withTiming(1, motion))
  }, [position])
  useEffect(() => AccessibilityInfo.announceForAccessibility(announcement), [announcement])

  const close = useCallback(() => {
    'worklet'
    position.set(
      withTiming(0, motion, isClosed => {
        if (isClosed) scheduleOnRN(onClosed)
      }),
    )
  }, [onClosed, position])

  const swipe = useMemo(
    () =>
      Gesture.Pan()
        .enabled(isSwipeable)
        .activeOffsetY([-8, 8])
        .onUpdate(({translationY}) => {
          position.set(1 + Math.min(0, translationY) / (height.get() + top))
        })
        .onEnd(() => {
          if (position.get() <= 0.5) close()
          else position.set(withTiming(1, motion))
        }),
    [close, height, isSwipeable, position, top],
  )
  const slide = useAnimatedStyle(() => ({
    // Before the card is measured, 500 is more than its height.
    transform: [{translateY: (position.get() - 1) * ((height.get() || 500) + top)}],
  }))

  return (
    // What waits for gestures takes every touch within it on Android. So it is no larger than the card.
    <View pointerEvents={couldBeSeen ? 'box-none' : 'none'} style={[styles.place, {top}]}>
      <GestureHandlerRootView style={styles.card}>
        <GestureDetector gesture={swipe}>
          <Animated.View style={slide}>
            <View
              ref={area}
              role="alert"
              onLayout={({nativeEvent}) => height.set(nativeEvent.layout.height)}
            >
              {children(close)}
            </View>
          </Animated.View>
        </GestureDetector>
      </GestureHandlerRootView>
    </View>
  )
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    alignSelf: 'center',
    width: '100%',
    maxWidth: 500,
    paddingHorizontal: 10,
  },
  card: {width: '100%'},
})
