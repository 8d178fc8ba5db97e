import {type ReactNode, useRef} from 'react'
import type {StyleProp, ViewInstance, ViewStyle} from 'react-native'

import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {isIOS} from '@/platform/device/operatingSystem'
import type {MenuItem} from '@/platform/dialogs/dialogs.types'
import {MenuButton} from '@/platform/dialogs/MenuButton'

import {useActionSheet} from './useActionSheet'

interface ActionMenuProps {
  /** For screen readers. */
  label: string
  /** Shown above the options of an action sheet. */
  title?: string
  items: readonly MenuItem[]
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** A control that lets the user choose an action: from a menu on iOS, from an action sheet elsewhere. */
export function ActionMenu({label, title, items, style, children}: ActionMenuProps) {
  const button = useRef<ViewInstance>(null)
  const showActionSheet = useActionSheet()
  if (isIOS()) {
    return (
      <MenuButton accessibilityLabel={label} items={items} style={style}>
        {children}
      </MenuButton>
    )
  }
  return (
    <BorderlessButton
      ref={button}
      aria-label={label}
      onPress={() => showActionSheet({title, options: items, anchor: button})}
      style={style}
    >
      {children}
    </BorderlessButton>
  )
}
