import type {ComponentPropsWithRef} from 'react'
import {StyleSheet, View} from 'react-native'

/** What the browser build draws an `Animated.View` with. That one hands its style on as it is, and "box-none" is no
 * CSS: the browser would keep the value before. As a property it is turned into what browsers know. */
export default function ViewOfAnimated({style, ...props}: ComponentPropsWithRef<typeof View>) {
  const {pointerEvents, ...rest} = StyleSheet.flatten(style) ?? {}
  return <View pointerEvents={pointerEvents} {...props} style={rest} />
}
