import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import Animated, {
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'

import {easeInOut} from '@/components/Motion/easings'
import {outOfReach} from '@/platform/accessibility/outOfReach'

import {clipped} from './clipped'

interface CollapsibleViewProps {
  isCollapsed: boolean
  children: ReactNode
}

/** Slides open and shut. The content stays mounted, and keeps its state, while it is shut. */
export function CollapsibleView({children, isCollapsed}: CollapsibleViewProps) {
  const naturalHeight = useSharedValue(0)
  const openness = useDerivedValue(
    () => withTiming(isCollapsed ? 0 : 1, {duration: 300, easing: easeInOut}),
    [isCollapsed],
  )
  const height = useAnimatedStyle(() => ({height: openness.get() * naturalHeight.get()}))
  return (
    <Animated.View {...(isCollapsed && outOfReach)} style={[styles.window, height]}>
      <View
        onLayout={({nativeEvent}) => naturalHeight.set(nativeEvent.layout.height)}
        style={styles.content}
      >
        {children}
      </View>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  window: clipped,
  // Within the flow, phones would measure it as no higher than the window is.
  content: {position: 'absolute', top: 0, left: 0, right: 0},
})
