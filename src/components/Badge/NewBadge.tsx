import {useMemo} from 'react'
import {type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native'

import {EasedGradient} from '@/components/Gradient/EasedGradient'
import {Text} from '@/components/Text/Text'
import {useTheme} from '@/themes/useTheme'

interface NewBadgeProps {
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

/** Marks new features of the last version. */
export function NewBadge({style, textStyle}: NewBadgeProps) {
  const theme = useTheme()
  const colorStops = useMemo(
    () => ({0: {color: theme['generic/blue']}, 1: {color: theme['generic/green-lighter']}}),
    [theme],
  )
  return (
    <EasedGradient
      colorStops={colorStops}
      start={{x: 0.3, y: 0}}
      end={{x: 0.85, y: 1}}
      style={[styles.badge, style]}
    >
      <Text
        allowFontScaling={false}
        style={[styles.label, {color: theme['generic/white']}, textStyle]}
      >
        NEW
      </Text>
    </EasedGradient>
  )
}

const styles = StyleSheet.create({
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
  },
  label: {
    fontFamily: 'HelveticaNowText-Bold',
    fontSize: 14,
    paddingVertical: 5,
    paddingHorizontal: 8,
  },
})
