import {StyleSheet} from 'react-native'

import {useTheme} from '@/themes/useTheme'

import {VehicleImage, type VehicleImageProps} from './VehicleImage'

/** The vehicle's picture in a circle. */
export function VehicleAvatarImage({size, style, ...props}: VehicleImageProps) {
  const theme = useTheme()
  return (
    <VehicleImage
      {...props}
      size={size}
      style={[
        {
          borderRadius: size / 2,
          borderWidth: StyleSheet.hairlineWidth,
          borderColor: theme.deviceStatusBarBorder,
        },
        style,
      ]}
    />
  )
}
