import type {ReactNode} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'

import {LabelText} from './LabelText'

interface TableViewHeadingProps {
  children?: ReactNode
  style?: StyleProp<ViewStyle>
}

/** The heading of a group of rows. */
export const TableViewHeading = ({children, style}: TableViewHeadingProps) => (
  <View style={[{padding: 10}, style]}>
    <LabelText role="heading" style={{marginHorizontal: 5}}>
      {children}
    </LabelText>
  </View>
)
