import {View, type ViewProps} from 'react-native'

import {useTheme} from '@/themes/useTheme'

interface TriangleProps extends ViewProps {
  /** Half the width of the base. */
  width?: number
  height?: number
  color?: string
}

/** Points up by default. */
export function Triangle({width = 6, height = 7, color, style, ...props}: TriangleProps) {
  const theme = useTheme()
  return (
    <View
      {...props}
      style={[
        {
          width: 0,
          height: 0,
          borderLeftWidth: width,
          borderRightWidth: width,
          borderBottomWidth: height,
          borderLeftColor: 'transparent',
          borderRightColor: 'transparent',
          borderBottomColor: color ?? theme['generic/white'],
        },
        style,
      ]}
    />
  )
}
