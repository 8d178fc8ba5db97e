import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import Animated, {useAnimatedStyle, withTiming} from 'react-native-reanimated'

import {defaultEase} from '@/components/Motion/easings'
import {Text} from '@/components/Text/Text'
import {useTheme} from '@/themes/useTheme'

const HEIGHT = 35

interface VinMessageProps {
  color: string
  /** An empty text closes it. */
  children: ReactNode
}

/** What is known about the entered VIN. Slides open when it has a text. */
export function VinMessage({color, children}: VinMessageProps) {
  const theme = useTheme()
  const isOpen = Boolean(children)
  const band = useAnimatedStyle(
    () => ({height: withTiming(isOpen ? HEIGHT : 0, {duration: 150, easing: defaultEase})}),
    [isOpen],
  )
  return (
    <Animated.View style={[styles.band, {backgroundColor: color}, band]}>
      {/* Browsers read what changes in an element that is already there. */}
      <Text aria-live="polite" numberOfLines={1} style={{color: theme['generic/white']}}>
        {children}
      </Text>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  band: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    paddingHorizontal: 10,
    borderRadius: 5,
  },
})
