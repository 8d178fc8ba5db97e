import {StyleSheet, View} from 'react-native'

import {useTheme} from '@/themes/useTheme'

/** Darkens what lies below, so that a card can float over it. */
export function DimmerView() {
  const theme = useTheme()
  return (
    <View
      style={[StyleSheet.absoluteFill, {backgroundColor: theme['generic/black'], opacity: 0.65}]}
    />
  )
}
