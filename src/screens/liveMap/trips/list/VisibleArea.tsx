import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import Animated, {useAnimatedStyle} from 'react-native-reanimated'

import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'

import {useRoomAboveList} from '../banner/bannerHeight'
import {useTripTimelineSheet} from '../tripSheets'

/** Centres its content in the visible part of the sheet. */
export function VisibleArea({children}: {children: ReactNode}) {
  const {animatedSnapPosition, snapPoints} = useTripTimelineSheet()
  const {bottom} = useSafeAreaInsets()
  const roomAbove = useRoomAboveList()
  const animatedStyle = useAnimatedStyle(() => {
    const [lowest = 0] = snapPoints.get()
    return {height: Math.max(lowest, animatedSnapPosition.get()) - roomAbove - bottom}
  })
  return <Animated.View style={[styles.area, animatedStyle]}>{children}</Animated.View>
}

const styles = StyleSheet.create({
  area: {
    alignItems: 'center',
    justifyContent: 'center',
    // Otherwise the content would be squeezed into the visible part of a low sheet.
    minHeight: 160,
    paddingHorizontal: 32,
    gap: 10,
  },
})
