import type {ReactNode} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'

import type {MenuItem} from './dialogs.types'

export interface LongPressMenuProps {
  items: readonly MenuItem[]
  /** Opens at a plain press, for a control that only has this menu. */
  opensOnPress?: boolean
  accessibilityLabel?: string
  style?: StyleProp<ViewStyle>
  children: ReactNode
}
