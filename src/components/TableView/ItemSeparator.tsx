import {StyleSheet, View, type ViewProps} from 'react-native'

import {isIOS} from '@/platform/device/operatingSystem'
import {useTheme} from '@/themes/useTheme'

/** The line between the rows of a plain list. */
export function ItemSeparator(props: ViewProps) {
  const theme = useTheme()
  const height = isIOS() ? StyleSheet.hairlineWidth : 1
  return (
    <View style={{width: '100%', height, backgroundColor: theme['border/primary']}} {...props} />
  )
}
