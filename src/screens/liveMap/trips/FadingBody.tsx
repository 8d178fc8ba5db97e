import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import Animated, {interpolate, useAnimatedStyle, useDerivedValue} from 'react-native-reanimated'

import {useEnclosingSheet} from '@/components/Sheet/enclosingSheet'
import {useTheme} from '@/themes/useTheme'

import {useLockedAnimatedValueOnBottomSheetSnapPointsChanging} from '../sheets/useLockedAnimatedValueOnBottomSheetSnapPointsChanging'

/** In points above its lowest position: where the whole content of a sheet becomes visible. */
const FADE = 15
/** In points: how far the list is scrolled when the line above it is fully visible. */
const LINE_FADE = 50

interface FadingBodyProps {
  children: ReactNode
  /** Whether only the header is visible at the lowest position. */
  isHiddenAtLowest: boolean
}

/** The content of a sheet below its header. */
export function FadingBody({children, isHiddenAtLowest}: FadingBodyProps) {
  const {sheet} = useEnclosingSheet()
  const opacity = useDerivedValue(() => {
    if (!isHiddenAtLowest) return 1
    const [lowest = 0] = sheet.snapPoints.get()
    return interpolate(sheet.animatedSnapPosition.get(), [lowest, lowest + FADE], [0, 1], 'clamp')
  })
  const steadyOpacity = useLockedAnimatedValueOnBottomSheetSnapPointsChanging(sheet, opacity)
  const style = useAnimatedStyle(() => ({opacity: steadyOpacity.get()}))
  return (
    <Animated.View style={[styles.body, style]}>
      {children}
      <Line />
    </Animated.View>
  )
}

/** Parts the header from what has been scrolled. */
function Line() {
  const theme = useTheme()
  const {listOffset} = useEnclosingSheet()
  const style = useAnimatedStyle(() => ({
    opacity: interpolate(listOffset.get(), [0, LINE_FADE], [0, 1], 'clamp'),
  }))
  return <Animated.View style={[styles.line, {backgroundColor: theme['border/primary']}, style]} />
}

const styles = StyleSheet.create({
  body: {flex: 1},
  line: {position: 'absolute', top: 0, right: 0, left: 0, height: StyleSheet.hairlineWidth},
})
