import type {ComponentPropsWithRef} from 'react'
import {StyleSheet, View} from 'react-native'

/** Draws an `Animated.View` in the browser build. That one passes its style on unchanged, and "box-none" is no
 * CSS, so the browser would keep the previous value. As a property, it is converted. */
export default function ViewOfAnimated({style, ...props}: ComponentPropsWithRef<typeof View>) {
  const {pointerEvents, ...rest} = StyleSheet.flatten(style) ?? {}
  return <View pointerEvents={pointerEvents} {...props} style={rest} />
}
