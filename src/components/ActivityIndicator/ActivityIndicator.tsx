import type {ComponentProps} from 'react'
import {ActivityIndicator as PlatformActivityIndicator} from 'react-native'

import {isIOS} from '@/platform/device/operatingSystem'
import {useTheme} from '@/themes/useTheme'

/** The platform's spinner, always turning. */
export function ActivityIndicator({
  'aria-label': label = 'Loading',
  color,
  ...props
}: ComponentProps<typeof PlatformActivityIndicator>) {
  const theme = useTheme()
  return (
    <PlatformActivityIndicator
      accessible
      accessibilityLabel={label}
      {...props}
      color={color ?? theme[isIOS() ? 'generic/grey' : 'generic/blue']}
    />
  )
}
