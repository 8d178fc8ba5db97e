import {StyleSheet, View} from 'react-native'
import Animated, {Extrapolation, interpolate, useAnimatedStyle} from 'react-native-reanimated'

import {NOTIFICATION_BADGE_SIZE, NotificationBadge} from '@/components/Badge/NotificationBadge'
import {Beside} from '@/components/Layout/Beside'
import {useSwipeableTabsContext} from '@/components/SwipeableTabs/context'
import {Tab} from '@/components/SwipeableTabs/Tab'
import {TabBar} from '@/components/SwipeableTabs/TabBar'
import {TabTitle} from '@/components/SwipeableTabs/TabTitle'
import {Icon} from '@/icons/Icon'
import {useTheme} from '@/themes/useTheme'

import {type NotificationsTab, notificationTabs} from './notificationTabs'

interface NotificationsTabBarProps {
  /** The number of new notifications in a tab. */
  countNew: (tab: NotificationsTab) => number
}

/** The pinned notifications have a tab with an icon, and are never new. */
export function NotificationsTabBar({countNew}: NotificationsTabBarProps) {
  const theme = useTheme()
  return (
    <TabBar style={{backgroundColor: theme['surface/cell']}}>
      {notificationTabs.map(tab =>
        tab.id === 'pinned' ? (
          <Tab
            key={tab.id}
            aria-label={tab.name}
            style={[styles.pinned, {borderColor: theme['border/primary']}]}
          >
            <TabTitle alt="Pinned Notifications Tab">
              <PinIcon tabIndex={notificationTabs.indexOf(tab)} />
            </TabTitle>
          </Tab>
        ) : (
          <SourceTab key={tab.id} name={tab.name} count={countNew(tab)} />
        ),
      )}
    </TabBar>
  )
}

const SourceTab = ({name, count}: {name: string; count: number}) => (
  <Tab aria-label={count > 0 ? `${name}, ${count} new` : name}>
    <View>
      <TabTitle>{name}</TabTitle>
      {count > 0 && (
        <Beside side="right" style={styles.badge}>
          <NotificationBadge count={count} size={NOTIFICATION_BADGE_SIZE.small} />
        </Beside>
      )}
    </View>
  </Tab>
)

/** Its colour follows the movement of the pages. */
function PinIcon({tabIndex}: {tabIndex: number}) {
  const theme = useTheme()
  const {animatedScrollX, tabViewWidth = 1} = useSwipeableTabsContext()
  const highlight = useAnimatedStyle(() => ({
    opacity: interpolate(
      animatedScrollX.get() / tabViewWidth,
      [tabIndex - 1, tabIndex, tabIndex + 1],
      [0, 1, 0],
      Extrapolation.CLAMP,
    ),
  }))
  return (
    <View>
      <Icon name="pin" size={20} color={theme['text/body']} />
      <Animated.View style={[StyleSheet.absoluteFill, highlight]}>
        <Icon name="pin" size={20} color={theme['text/link']} />
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  pinned: {flex: 0.75, borderLeftWidth: StyleSheet.hairlineWidth},
  badge: {top: -NOTIFICATION_BADGE_SIZE.small * 0.75},
})
