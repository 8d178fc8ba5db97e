import {StyleSheet, type ViewProps} from 'react-native'
import Animated, {useAnimatedStyle} from 'react-native-reanimated'

import {useControlsHeight} from '../sheets/leadingSheet'

/** Controls that move up and down with the sheets. The map beside them can be pressed. */
export function ControlsOverSheets({style, ...props}: ViewProps) {
  const ride = useControlsHeight()
  const lifted = useAnimatedStyle(() => ({transform: [{translateY: -ride.get()}]}))
  return <Animated.View {...props} style={[styles.standing, style, lifted]} />
}

const styles = StyleSheet.create({
  standing: {position: 'absolute', bottom: 0, pointerEvents: 'box-none'},
})
