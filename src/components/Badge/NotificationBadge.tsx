import {StyleSheet, View, type ViewProps} from 'react-native'

import {PlatformText} from '@/platform/text/PlatformText'
import {useTextScale} from '@/platform/text/textHeight'
import {useTheme} from '@/themes/useTheme'

export const NOTIFICATION_BADGE_SIZE = {regular: 18, small: 15, xs: 10} as const

interface NotificationBadgeProps extends ViewProps {
  /** Without a count, or at 0, the badge is a plain dot. */
  count?: number
  size?: number
  color?: string
}

/** The number of new items behind a tab or button. */
export function NotificationBadge({
  count = 0,
  size = NOTIFICATION_BADGE_SIZE.regular,
  color,
  style,
  ...props
}: NotificationBadgeProps) {
  const theme = useTheme()
  const textScale = useTextScale()
  // A number needs more room with a larger text size, a dot does not.
  const height = count === 0 ? size : size * textScale
  return (
    <View
      {...props}
      style={[
        styles.badge,
        {
          height,
          borderRadius: height / 2,
          backgroundColor: color ?? theme['generic/red'],
        },
        count > 9 ? styles.pill : {width: height},
        style,
      ]}
    >
      {count !== 0 && (
        <PlatformText
          style={[
            styles.count,
            {
              color: theme['generic/white'],
              fontSize: size === NOTIFICATION_BADGE_SIZE.regular ? 12 : 10,
            },
          ]}
        >
          {count}
        </PlatformText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  badge: {alignItems: 'center', justifyContent: 'center', overflow: 'hidden'},
  pill: {paddingHorizontal: 5},
  count: {fontFamily: 'HelveticaNowText-Bold'},
})
