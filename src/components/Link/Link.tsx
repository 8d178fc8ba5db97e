import type {ComponentType} from 'react'

import {BorderlessButton, type PressableProps} from '@/components/Pressable/BorderlessButton'

import {type LinkTarget, useLinkCallback} from './useLinkCallback'

export interface LinkProps extends LinkTarget, PressableProps {
  /** The component to draw the link with, such as a `Button`. */
  as?: ComponentType<PressableProps>
}

/** Opens a page outside the application's own screens. */
export function Link({as: As = BorderlessButton, inApp, url, ...props}: LinkProps) {
  const onPress = useLinkCallback({url, inApp})
  return <As {...props} onPress={onPress} />
}
