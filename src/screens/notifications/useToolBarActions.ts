import type {RefObject} from 'react'
import type {ViewInstance} from 'react-native'
import {useDispatch} from 'react-redux'

import {useActionSheet} from '@/components/ActionSheet/useActionSheet'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import type {AlertMessage} from '@/state/alerts/alertMessage'
import type {Action} from '@/state/requests/actions'

import type {ToolBarAction} from './NotificationsToolBar'
import {
  clearAllNotifications,
  clearNotifications,
  pinNotifications,
  unpinNotifications,
} from './notificationChanges'
import type {NotificationsTab} from './notificationTabs'
import {openNotificationSettings} from './openNotificationSettings'
import type {Selection} from './useSelection'

interface ShownTab {
  vehicleId: string
  tab: NotificationsTab
  notifications: readonly AlertMessage[]
  selection: Selection
}

/** The actions for the selected notifications, or for all notifications of the tab. */
export function useToolBarActions({
  vehicleId,
  tab,
  notifications,
  selection: {selected, select},
}: ShownTab): readonly ToolBarAction[] {
  const dispatch = useDispatch()
  const showActionSheet = useActionSheet()
  const isPinned = tab.id === 'pinned'

  const change = (action: Action) => {
    select(null)
    dispatch(action)
  }
  const confirm = (message: string, anchor: RefObject<ViewInstance | null>, clear: () => Action) =>
    showActionSheet({
      message,
      anchor,
      options: [{title: 'Clear', isDestructive: true, onPress: () => change(clear())}],
    })

  // The service also clears what arrives while the user is asked.
  const clearAll = useLatestCallback(() =>
    clearAllNotifications({
      vehicleId,
      sources: tab.sources,
      archived: isPinned,
      alerts: notifications,
    }),
  )

  if (!selected) {
    return [
      {
        label: 'Clear All',
        isEnabled: notifications.length > 0,
        onPress: anchor =>
          confirm(`Would you like to clear all ${tab.name} Notifications?`, anchor, clearAll),
      },
      {label: 'Settings', isEnabled: true, onPress: () => openNotificationSettings(vehicleId)},
    ]
  }
  const those = {vehicleId, messageIds: selected}
  const isEnabled = selected.length > 0
  return [
    {
      label: 'Clear',
      isEnabled,
      onPress: anchor =>
        confirm('Would you like to clear selected Notifications?', anchor, () =>
          clearNotifications(those),
        ),
    },
    {
      label: isPinned ? 'Unpin' : 'Pin',
      isEnabled,
      onPress: () => change((isPinned ? unpinNotifications : pinNotifications)(those)),
    },
  ]
}
