import type {ComponentPropsWithRef, ReactNode} from 'react'
import {type StyleProp, type ViewStyle} from 'react-native'

import {Pressable} from '@/platform/presses/Pressable'

import {TouchMargin} from './TouchMargin'

export interface PressableProps
  extends Omit<ComponentPropsWithRef<typeof Pressable>, 'children' | 'style'> {
  children?: ReactNode
  style?: StyleProp<ViewStyle>
}

/** A pressable without a surface, which fades while it is pressed. */
export const BorderlessButton = ({children, style, ...props}: PressableProps) => (
  <Pressable role="button" {...props} style={({pressed}) => [style, pressed && {opacity: 0.4}]}>
    {children}
    <TouchMargin hitSlop={props.hitSlop} />
  </Pressable>
)
