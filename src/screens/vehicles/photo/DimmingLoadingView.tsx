import {StyleSheet, type ViewProps} from 'react-native'

import {LoadingView} from '@/components/Loading/LoadingView'
import {useTheme} from '@/themes/useTheme'

/** Lies over a whole screen while the phone's photo library is open. */
export function DimmingLoadingView({style, ...props}: ViewProps) {
  const theme = useTheme()
  return (
    <LoadingView
      {...props}
      color={theme['generic/white']}
      style={[StyleSheet.absoluteFill, {backgroundColor: `${theme['generic/black']}80`}, style]}
    />
  )
}
