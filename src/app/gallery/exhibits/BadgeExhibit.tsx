import {StyleSheet, View} from 'react-native'

import {NewBadge} from '@/components/Badge/NewBadge'
import {NOTIFICATION_BADGE_SIZE, NotificationBadge} from '@/components/Badge/NotificationBadge'
import {useTheme} from '@/themes/useTheme'

export function BadgeExhibit() {
  const theme = useTheme()
  return (
    <View style={styles.row}>
      <NotificationBadge count={9} />
      <NotificationBadge count={10} />
      <NotificationBadge count={120} />
      <NotificationBadge size={NOTIFICATION_BADGE_SIZE.small} count={3} />
      <NotificationBadge size={NOTIFICATION_BADGE_SIZE.xs} />
      <NotificationBadge size={NOTIFICATION_BADGE_SIZE.xs} color={theme['generic/green']} />
      <NewBadge />
      <NewBadge style={{borderRadius: 4}} textStyle={{fontSize: 9}} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12},
})
