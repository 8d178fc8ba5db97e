import {StyleSheet, View} from 'react-native'

import {useTheme} from '@/themes/useTheme'

/** Darkens the screen below a card. */
export function DimmerView() {
  const theme = useTheme()
  return (
    <View
      style={[StyleSheet.absoluteFill, {backgroundColor: theme['generic/black'], opacity: 0.65}]}
    />
  )
}
