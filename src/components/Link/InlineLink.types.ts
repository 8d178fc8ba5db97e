import type {StyleProp, TextStyle} from 'react-native'

import type {LinkTarget} from './useLinkCallback'

export interface InlineLinkProps extends LinkTarget {
  children: string
  style?: StyleProp<TextStyle>
}
