import type {ComponentProps} from 'react'
import {StyleSheet} from 'react-native'

import {ActivityIndicator as Spinner} from '@/components/ActivityIndicator/ActivityIndicator'
import {isIOS} from '@/platform/device/operatingSystem'
import {useTheme} from '@/themes/useTheme'

/** Replaces a top-bar button while its action runs. */
export function ActivityIndicator({size = 'small', color}: ComponentProps<typeof Spinner>) {
  const theme = useTheme()
  return (
    <Spinner
      size={size}
      color={color ?? theme['generic/white']}
      style={isIOS() ? undefined : styles.clearOfTheEdge}
    />
  )
}

const styles = StyleSheet.create({clearOfTheEdge: {marginHorizontal: 15}})
