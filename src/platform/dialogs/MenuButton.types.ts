import type {ReactNode} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'

import type {MenuItem} from './dialogs.types'

export interface MenuButtonProps {
  items: readonly MenuItem[]
  accessibilityLabel: string
  style?: StyleProp<ViewStyle>
  children: ReactNode
}
