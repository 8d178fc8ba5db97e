import type {ReactNode} from 'react'
import {View} from 'react-native'
import Animated, {
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'

import {easeInOut} from '@/components/Motion/easings'
import {outOfReach} from '@/platform/accessibility/outOfReach'

interface CollapsibleViewProps {
  isCollapsed: boolean
  children: ReactNode
}

/** Slides open and shut. The content stays mounted, and keeps its state, while it is shut. */
export function CollapsibleView({children, isCollapsed}: CollapsibleViewProps) {
  const naturalHeight = useSharedValue<number | null>(null)
  const openness = useDerivedValue(
    () => withTiming(isCollapsed ? 0 : 1, {duration: 300, easing: easeInOut}),
    [isCollapsed],
  )
  const clipped = useAnimatedStyle(() => {
    const height = naturalHeight.get()
    if (height === null) return {height: isCollapsed ? 0 : 'auto'}
    return {height: openness.get() * height}
  })
  return (
    <Animated.View {...(isCollapsed && outOfReach)} style={[{overflow: 'hidden'}, clipped]}>
      <View onLayout={({nativeEvent}) => naturalHeight.set(nativeEvent.layout.height)}>
        {children}
      </View>
    </Animated.View>
  )
}
