import {StyleSheet, View} from 'react-native'

import {NOTIFICATION_BADGE_SIZE, NotificationBadge} from '@/components/Badge/NotificationBadge'
import {Icon} from '@/icons/Icon'
import {determineHasPersistedBanner} from '@/state/banners/selectors'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {useTheme} from '@/themes/useTheme'

import {BarEdgeButton} from './BarEdgeButton'

/** Opens the application's menu. Has a mark while the menu contains notices or banners to read again. */
export function MenuButton() {
  const onPress = useGlobalNavigationProps('MenuButton', 'onLeftButtonPress')
  return (
    <BarEdgeButton edge="left" accessibilityLabel="Menu" onPress={onPress}>
      <MenuButtonIcon />
    </BarEdgeButton>
  )
}

function MenuButtonIcon() {
  const theme = useTheme()
  const hasDismissedNotice = useSelector(
    ({apiNotices}: RootState) => Object.keys(apiNotices.dismissedNotices).length > 0,
  )
  const hasPersistedBanner = useSelector(determineHasPersistedBanner)
  return (
    <View>
      <Icon name="menu" size={22} color={theme['generic/white']} />
      <View style={styles.mark}>
        {hasDismissedNotice ? (
          <Icon name="warning" size={11} lineWidth={1.5} color={theme['generic/red']} />
        ) : (
          hasPersistedBanner && <NotificationBadge size={NOTIFICATION_BADGE_SIZE.xs} />
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({mark: {position: 'absolute', right: -3, bottom: -2}})
