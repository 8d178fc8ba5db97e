import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'

import {Icon} from '@/icons/Icon'
import {useTheme} from '@/themes/useTheme'

import {notificationIcon} from './notificationIcons'

interface NotificationIconProps {
  /** The type of a notification or of an event of a trip. */
  type: string | undefined
  /** The width of the circle. */
  size?: number
  style?: StyleProp<ViewStyle>
}

/** The icon of a notification or of an event of a trip. */
export function NotificationIcon({type, size = 45, style}: NotificationIconProps) {
  const theme = useTheme()
  const icon = notificationIcon(type)
  return (
    <View
      style={[
        styles.circle,
        {
          width: size,
          height: size,
          borderRadius: size / 2,
          backgroundColor: theme[icon.background],
        },
        style,
      ]}
    >
      <Icon name={icon.name} size={icon.size} color={theme['generic/white']} />
    </View>
  )
}

const styles = StyleSheet.create({circle: {alignItems: 'center', justifyContent: 'center'}})
