import {View} from 'react-native'
import {MapCalloutSubview} from 'react-native-maps'

import {isIOS} from '@/platform/device/operatingSystem'

import type {CalloutPressableProps} from './map.types'

/** The part of a callout that can be pressed on iOS. On Android a callout is one picture, which can only be
 * pressed as a whole. */
export const CalloutPressable = ({children, onPress, style}: CalloutPressableProps) =>
  isIOS() ? (
    <MapCalloutSubview onPress={onPress} style={style}>
      {children}
    </MapCalloutSubview>
  ) : (
    <View style={style}>{children}</View>
  )
