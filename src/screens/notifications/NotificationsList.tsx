import type {ReactElement, RefObject} from 'react'
import {StyleSheet, type ViewInstance} from 'react-native'

import {useActionSheet} from '@/components/ActionSheet/useActionSheet'
import {column} from '@/components/Layout/column'
import {RefreshableFlatList} from '@/components/RefreshableList/RefreshableFlatList'
import {OlderRows} from '@/components/ServerData/OlderRows'
import {isIOS} from '@/platform/device/operatingSystem'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import {useTextHeight} from '@/platform/text/textHeight'
import type {AlertMessage} from '@/state/alerts/alertMessage'

import {NOTIFICATION_HEIGHT, NotificationRow} from './NotificationRow'
import type {NotificationsTab} from './notificationTabs'
import {useNotificationActions} from './useNotificationActions'
import {useOlderNotifications} from './useOlderNotifications'
import type {Selection} from './useSelection'

interface NotificationsListProps {
  vehicleId: string
  tab: NotificationsTab
  notifications: readonly AlertMessage[]
  selection: Pick<Selection, 'selected' | 'selecting'>
  onPress: (notification: AlertMessage) => void
  /** Starts selecting several notifications, beginning with this one. */
  onSelect: (notification: AlertMessage) => void
  onRefresh: () => void
  isRefreshing: boolean
  /** Shown when there are no notifications. */
  empty: ReactElement
}

/** The notifications of a tab, newest first. */
export function NotificationsList({
  notifications,
  empty,
  isRefreshing,
  onPress,
  onRefresh,
  onSelect,
  selection: {selected, selecting},
  tab,
  vehicleId,
}: NotificationsListProps) {
  const older = useOlderNotifications(vehicleId, tab, notifications)
  const rowHeight = useTextHeight(NOTIFICATION_HEIGHT)
  const actionsOf = useNotificationActions(vehicleId)
  const showActionSheet = useActionSheet()
  const showActions = useLatestCallback(
    (notification: AlertMessage, anchor: RefObject<ViewInstance | null>) => {
      const select = {title: 'Select', onPress: () => onSelect(notification)}
      showActionSheet({options: actionsOf(notification, select), anchor})
    },
  )
  return (
    <RefreshableFlatList
      data={notifications}
      extraData={selected}
      keyExtractor={({_id}) => _id}
      renderItem={({item: notification}) => (
        <NotificationRow
          notification={notification}
          isSelected={selected?.includes(notification._id)}
          selecting={selecting}
          onPress={onPress}
          onLongPress={isIOS() ? showActions : undefined}
        />
      )}
      getItemLayout={(_notifications, index) => ({
        index,
        length: rowHeight,
        offset: index * rowHeight,
      })}
      onRefresh={onRefresh}
      refreshing={isRefreshing}
      onEndReached={older.hasMore && older.state === 'idle' ? older.load : undefined}
      onEndReachedThreshold={2}
      contentContainerStyle={notifications.length > 0 ? column : styles.whole}
      ListEmptyComponent={empty}
      ListFooterComponent={
        notifications.length > 0 ? <OlderRows name="notifications" {...older} /> : undefined
      }
    />
  )
}

const styles = StyleSheet.create({
  whole: {flexGrow: 1},
})
