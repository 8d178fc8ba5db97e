import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import Animated, {interpolate, useAnimatedStyle, useDerivedValue} from 'react-native-reanimated'

import {useSheetInside} from '@/components/Sheet/sheetInside'

import {useLockedAnimatedValueOnBottomSheetSnapPointsChanging} from '../sheets/useLockedAnimatedValueOnBottomSheetSnapPointsChanging'

/** How far above its lowest place a sheet shows all of itself. */
const FADE = 15

/** What a sheet holds below its header. At its lowest, the strip of it that would be seen below the header is
 * left out. */
export function FadingBody({children}: {children: ReactNode}) {
  const {sheet} = useSheetInside()
  const opacity = useDerivedValue(() => {
    const [lowest = 0] = sheet.snapPoints.get()
    return interpolate(sheet.animatedSnapPosition.get(), [lowest, lowest + FADE], [0, 1], 'clamp')
  })
  const steadyOpacity = useLockedAnimatedValueOnBottomSheetSnapPointsChanging(sheet, opacity)
  const style = useAnimatedStyle(() => ({opacity: steadyOpacity.get()}))
  return <Animated.View style={[styles.body, style]}>{children}</Animated.View>
}

const styles = StyleSheet.create({body: {flex: 1}})
