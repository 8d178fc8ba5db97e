import type {ReactNode} from 'react'
import {StyleSheet, type ViewProps} from 'react-native'
import Animated, {type AnimatedProps} from 'react-native-reanimated'

import {useTheme} from '@/themes/useTheme'

interface SliderThumbProps {
  size: number
  /** Its position, and its look while it is held. */
  style: AnimatedProps<ViewProps>['style']
  children?: ReactNode
}

/** The disc that the user drags. */
export function SliderThumb({children, size, style}: SliderThumbProps) {
  const theme = useTheme()
  return (
    <Animated.View
      style={[
        styles.disc,
        {
          width: size,
          height: size,
          borderRadius: size / 2,
          backgroundColor: theme['selectable/toggle/handle'],
          boxShadow: `0 1px 2px ${theme['generic/black']}33`,
        },
        style,
      ]}
    >
      {children}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  disc: {position: 'absolute', alignItems: 'center', justifyContent: 'center'},
})
