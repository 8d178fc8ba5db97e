import {StyleSheet} from 'react-native'
import Animated, {Extrapolation, interpolate, useAnimatedStyle} from 'react-native-reanimated'

import {useTheme} from '@/themes/useTheme'

import {type TitleLayout, useSwipeableTabsContext} from './context'

interface TabUnderlineProps {
  titleLayouts: ReadonlyMap<number, TitleLayout>
  tabViewWidth: number
}

/** Follows the finger from title to title. It is half as wide again as the title where there is room. */
export function TabUnderline({titleLayouts, tabViewWidth}: TabUnderlineProps) {
  const theme = useTheme()
  const {animatedScrollX} = useSwipeableTabsContext()
  const titles = [...titleLayouts].sort(([a], [b]) => a - b)
  const offsets = titles.map(([index]) => index * tabViewWidth)
  const overhangs = titles.map(([, {x, width}]) =>
    Math.max(0, Math.min(width * 0.25, x, tabViewWidth - x - width)),
  )
  const widths = titles.map(([, {width}], index) => width + 2 * overhangs[index]!)
  const positions = titles.map(([, {x}], index) => x - overhangs[index]!)
  const animatedStyle = useAnimatedStyle(() => {
    if (offsets.length === 1)
      return {width: widths[0], transform: [{translateX: positions[0] ?? 0}]}
    const at = (values: number[]) =>
      interpolate(animatedScrollX.get(), offsets, values, Extrapolation.CLAMP)
    return {width: at(widths), transform: [{translateX: at(positions)}]}
  })
  return (
    <Animated.View
      style={[styles.underline, {backgroundColor: theme['text/link']}, animatedStyle]}
    />
  )
}

const styles = StyleSheet.create({
  underline: {position: 'absolute', left: 0, bottom: 0, height: 4, borderRadius: 2},
})
