/*
 * Draws the top line of a card: the title as a heading and, if an action is given, a text button
 * at the right edge. Whether the user may act is settled by the caller, which passes false or
 * nothing to leave the button out. The action's label serves as both the visible text and the
 * accessible name.
 */
import {StyleSheet, View} from 'react-native'

import {TextButton} from '@/components/Button/TextButton'
import {Text} from '@/components/Text/Text'
import type {IconName} from '@/icons/drawings'
import {Icon} from '@/icons/Icon'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

interface CardHeaderProps {
  title: string
  /** The button of the card; false if the user may not use it. */
  action?: {label: string; icon?: IconName; onPress: () => void} | false
}

export function CardHeader({action, title}: CardHeaderProps) {
  const theme = useTheme()
  return (
    <View style={styles.header}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {action && (
        <TextButton aria-label={action.label} onPress={action.onPress}>
          <View style={styles.action}>
            {action.icon && <Icon name={action.icon} size={16} color={theme['text/link']} />}
            <Text style={{color: theme['text/link']}}>{action.label}</Text>
          </View>
        </TextButton>
      )}
    </View>
  )
}

/**
 * The title takes the width that the button leaves, which pushes the button to the right edge. The
 * minimum height equals that of CardRow.
 */
const styles = StyleSheet.create({
  header: {flexDirection: 'row', alignItems: 'center', minHeight: 40},
  title: {flex: 1, fontFamily: fonts.helveticaNowBold, fontSize: 18},
  action: {flexDirection: 'row', alignItems: 'center', gap: 4},
})
