/*
 * Draws a pressable card with an icon, a bold title, an optional value below it, a green badge
 * while the rule is on, and a disclosure icon at the end. It keeps no state of its own: the caller
 * passes the texts and the flag and decides what a press does.
 */
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'

import {NOTIFICATION_BADGE_SIZE, NotificationBadge} from '@/components/Badge/NotificationBadge'
import {rippleOn} from '@/components/Button/rippleOn'
import {RectButton} from '@/components/Pressable/RectButton'
import {Text} from '@/components/Text/Text'
import type {IconName} from '@/icons/drawings'
import {Icon} from '@/icons/Icon'
import {sign} from '@/platform/accessibility/sign'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

interface NotificationRuleRowProps {
  title: string
  /** What the rule is set to. */
  value?: string
  /** Whether the rule is on. */
  enabled?: boolean
  icon: IconName
  iconSize?: number
  onPress: () => void
  /**
   * Applied last, so it can override the background and the spacing of the card.
   */
  style?: StyleProp<ViewStyle>
}

/** A row that shows the value of a notification rule and opens its settings. */
export function NotificationRuleRow({
  enabled = false,
  icon,
  iconSize = 30,
  onPress,
  style,
  title,
  value = '',
}: NotificationRuleRowProps) {
  const theme = useTheme()
  // Both the background and the ripple start from this colour, so they stay matched when the theme
  // changes.
  const card = theme['surface/card']
  return (
    <RectButton
      rippleColor={rippleOn(card)}
      onPress={onPress}
      style={[styles.card, {backgroundColor: card}, style]}
    >
      <Icon name={icon} size={iconSize} color={theme['icon/alerts']} />
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        {value !== '' && <Text>{value}</Text>}
      </View>
      {enabled && (
        <NotificationBadge
          {...sign('On')}
          size={NOTIFICATION_BADGE_SIZE.xs}
          color={theme['generic/green']}
        />
      )}
      <Icon name="disclosure" color={theme['icon/alerts']} />
    </RectButton>
  )
}

/**
 * The texts take the free width through flex: 1, which pushes the badge and the disclosure icon to
 * the end of the row. A minimum height instead of a fixed one lets the card grow with its texts.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 15,
    minHeight: 64,
    paddingHorizontal: 15,
    paddingVertical: 10,
    borderRadius: 10,
    overflow: 'hidden',
  },
  texts: {flex: 1, gap: 3},
  title: {fontFamily: fonts.helveticaNowBold},
})
