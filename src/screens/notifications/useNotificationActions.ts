/*
 * Supplies the menu of a single notification: view, the caller's own selection entry, pin or
 * unpin, and clear. The hook returns a function, so one call in a component serves many
 * notifications of the same vehicle.
 */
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
      // A notification may come without data or an address; openNotification then goes back to the
      // map.
      onPress: () => openNotification(content.data?.href, {vehicleId, theme}),
    },
    select,
    archived
      ? {
          title: 'Unpin',
          onPress: () => dispatch(unpinNotification({vehicleId, messageId})),
        }
      : {
          title: 'Pin',
          onPress: () => dispatch(pinNotification({vehicleId, messageId})),
        },
    {
      title: 'Clear',
      isDestructive: true,
      onPress: () => dispatch(clearNotification({vehicleId, messageId})),
    },
  ]
}
