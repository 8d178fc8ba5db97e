import {useEffect, useRef, useState} from 'react'
import {FlatList, StyleSheet, View, type ViewInstance} from 'react-native'
import Animated, {
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'

import {ActivityIndicator} from '@/components/ActivityIndicator/ActivityIndicator'
import {useSharedState} from '@/components/Motion/useSharedState'
import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {useClickGuard} from '@/components/Pressable/useClickGuard'
import {Text} from '@/components/Text/Text'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import type {RefreshableFlatListProps} from './RefreshableFlatList.types'
import {PULL_TO_REFRESH, usePullDown} from './usePullDown'

/** A list that can be pulled down to refresh it. For the keyboard there is a button before the list. */
export function RefreshableFlatList<Item>({
  onRefresh,
  refreshing,
  ...props
}: RefreshableFlatListProps<Item>) {
  const theme = useTheme()
  const frame = useRef<ViewInstance>(null)
  const distance = useSharedValue(0)
  const isPulled = useSharedState(useDerivedValue(() => distance.get() > 0))
  const [isButtonFocused, setIsButtonFocused] = useState(false)

  useClickGuard(frame)
  usePullDown(frame, {
    onPull: pulled => distance.set(pulled),
    onRelease(isFarEnough) {
      if (isFarEnough) onRefresh()
      else distance.set(withTiming(0))
    },
  })
  useEffect(() => {
    distance.set(withTiming(refreshing ? PULL_TO_REFRESH : 0))
  }, [distance, refreshing])

  const list = useAnimatedStyle(() => ({transform: [{translateY: distance.get()}]}))
  const spinner = useAnimatedStyle(() => ({opacity: distance.get() / PULL_TO_REFRESH}))

  return (
    <View ref={frame} style={styles.frame}>
      {isPulled && (
        <Animated.View style={[styles.spinner, spinner]}>
          <ActivityIndicator color={theme['text/body']} />
        </Animated.View>
      )}
      <BorderlessButton
        onPress={onRefresh}
        onFocus={() => setIsButtonFocused(true)}
        onBlur={() => setIsButtonFocused(false)}
        style={[
          styles.button,
          {backgroundColor: theme['surface/card'], opacity: isButtonFocused ? 1 : 0},
        ]}
      >
        <Text style={{fontFamily: fonts.helveticaNowBold, color: theme['text/link']}}>Refresh</Text>
      </BorderlessButton>
      <Animated.View style={[styles.list, list]}>
        {/* By default the list waits before it draws more rows, and then draws so many at once that fast
            scrolling reaches blank space. */}
        <FlatList windowSize={7} updateCellsBatchingPeriod={0} {...props} />
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  frame: {flex: 1, overflow: 'hidden'},
  list: {flex: 1},
  spinner: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: PULL_TO_REFRESH,
    alignItems: 'center',
    justifyContent: 'center',
  },
  button: {
    position: 'absolute',
    top: 8,
    alignSelf: 'center',
    zIndex: 1,
    paddingHorizontal: 20,
    paddingVertical: 10,
    borderRadius: 20,
    boxShadow: '0 2px 8px #00000040',
    pointerEvents: 'none',
  },
})
