import {useDispatch} from 'react-redux'

import type {MenuItem} from '@/platform/dialogs/dialogs.types'
import type {AlertMessage} from '@/state/alerts/alertMessage'
import {useTheme} from '@/themes/useTheme'

import {clearNotification, pinNotification, unpinNotification} from './notificationChanges'
import {openNotification} from './openNotification'

interface Selection {
  title: string
  onPress: () => void
}

/** The actions for a single notification, for menus and for its card. */
export function useNotificationActions(vehicleId: string) {
  const dispatch = useDispatch()
  const theme = useTheme()
  return ({_id: messageId, archived, content}: AlertMessage, select: Selection): MenuItem[] => [
    {
      title: 'View',
      systemIcon: 'chevron.right',
      onPress: () => openNotification(content.data?.href, {vehicleId, theme}),
    },
    {systemIcon: 'checkmark.circle', ...select},
    archived
      ? {
          title: 'Unpin',
          systemIcon: 'pin.slash',
          onPress: () => dispatch(unpinNotification({vehicleId, messageId})),
        }
      : {
          title: 'Pin',
          systemIcon: 'pin',
          onPress: () => dispatch(pinNotification({vehicleId, messageId})),
        },
    {
      title: 'Clear',
      systemIcon: 'trash',
      isDestructive: true,
      onPress: () => dispatch(clearNotification({vehicleId, messageId})),
    },
  ]
}
