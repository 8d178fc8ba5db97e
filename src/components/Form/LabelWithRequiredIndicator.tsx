import type {ReactNode} from 'react'
import {View, type ViewProps} from 'react-native'

import {LabelText} from '@/components/TableView/LabelText'
import {Text} from '@/components/Text/Text'
import {useTheme} from '@/themes/useTheme'

interface LabelWithRequiredIndicatorProps extends ViewProps {
  children?: ReactNode
  showRequiredIndicator?: boolean
}

/** The label of a field that must not stay empty. */
export function LabelWithRequiredIndicator({
  children,
  showRequiredIndicator = true,
  style,
  ...props
}: LabelWithRequiredIndicatorProps) {
  const theme = useTheme()
  return (
    <View {...props} style={[{flexDirection: 'row', flexShrink: 1, minWidth: 0}, style]}>
      <LabelText>{children}</LabelText>
      {showRequiredIndicator && (
        <Text style={{color: theme['generic/red'], marginLeft: 2, marginTop: -1}}>*</Text>
      )}
    </View>
  )
}
