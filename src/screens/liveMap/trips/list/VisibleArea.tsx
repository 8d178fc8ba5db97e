import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import Animated, {useAnimatedStyle} from 'react-native-reanimated'

import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'

import {TRIPS_BOTTOM_SHEET_HEADER_HEIGHT} from '../../heights'
import {useTripsBottomSheetContext} from '../tripSheets'

/** Centres what stands in for the list in that part of the sheet which reaches into the screen. */
export function VisibleArea({children}: {children: ReactNode}) {
  const {animatedSnapPosition, snapPoints} = useTripsBottomSheetContext()
  const {bottom} = useSafeAreaInsets()
  const animatedStyle = useAnimatedStyle(() => {
    const [lowest = 0] = snapPoints.get()
    const height = Math.max(lowest, animatedSnapPosition.get())
    return {height: height - TRIPS_BOTTOM_SHEET_HEADER_HEIGHT - bottom}
  })
  return <Animated.View style={[styles.area, animatedStyle]}>{children}</Animated.View>
}

const styles = StyleSheet.create({
  area: {
    alignItems: 'center',
    justifyContent: 'center',
    // Rather below the screen than squeezed into what a low sheet shows.
    minHeight: 160,
    paddingHorizontal: 32,
    gap: 10,
  },
})
