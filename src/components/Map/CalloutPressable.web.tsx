import {useRef} from 'react'
import {View} from 'react-native'

import {isIOS} from '@/platform/device/operatingSystem'

import {usePress} from './browser/usePress'
import type {CalloutPressableProps} from './map.types'

/** The part of a callout that can be pressed on iOS. On Android a callout is one picture, which can only be
 * pressed as a whole. */
export function CalloutPressable({children, onPress, style}: CalloutPressableProps) {
  const content = useRef<HTMLDivElement>(null)
  const pressProps = usePress(content, isIOS() ? onPress : undefined)
  return (
    <div ref={content} {...pressProps}>
      <View style={style}>{children}</View>
    </div>
  )
}
