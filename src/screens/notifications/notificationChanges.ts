/*
 * Turns what a user does to one or more notifications into actions that can be dispatched, as the
 * menu of a single notification does. Every export wraps an action of the alerts state with a
 * title, from which the text of the failure alert is derived unless one is given.
 */
import {showConditionalVehicleErrorAlert} from '@/components/VehicleErrorAlert/showConditionalVehicleErrorAlert'
import {
  archiveAlerts,
  deleteAlert,
  deleteAlerts,
  deleteAllAlerts,
  unarchiveAlert,
  unarchiveAlerts,
} from '@/state/alerts/actions'
import type {Action} from '@/state/requests/actions'
import {type ChangeMeta, whenRefused} from '@/state/requests/change'

interface OneNotification {
  vehicleId: string
  messageId: string
}

interface SeveralNotifications {
  vehicleId: string
  messageIds: readonly string[]
}

/** The change shows at once. If the service refuses it, it is undone and the user gets an alert. */
const withFailureAlert = <Change extends Action & {meta: ChangeMeta}>(
  change: Change,
  title: string,
  message = `${title}, please try again.`,
) =>
  whenRefused(change, (_, responseError) =>
    showConditionalVehicleErrorAlert({responseError, title, message}),
  )

export const clearNotification = (notification: OneNotification) =>
  withFailureAlert(deleteAlert(notification), 'Unable to delete alert')

/**
 * There is no separate action for pinning one notification, so its id is sent as a list of one.
 * Unpinning does have an action for one.
 */
export const pinNotification = ({vehicleId, messageId}: OneNotification) =>
  withFailureAlert(archiveAlerts({vehicleId, messageIds: [messageId]}), 'Unable to archive alert')

export const unpinNotification = (notification: OneNotification) =>
  withFailureAlert(unarchiveAlert(notification), 'Unable to unarchive alert')

/**
 * The third argument replaces the default text, which would be the title followed by ", please try
 * again."
 */
export const clearNotifications = (notifications: SeveralNotifications) =>
  withFailureAlert(
    deleteAlerts(notifications),
    'Unable to clear alerts',
    'Unable to clear alert, please try again.',
  )

/**
 * The alert's message becomes "Unable to Pin notifications, please try again."
 */
export const pinNotifications = (notifications: SeveralNotifications) =>
  withFailureAlert(archiveAlerts(notifications), 'Unable to Pin notifications')

export const unpinNotifications = (notifications: SeveralNotifications) =>
  withFailureAlert(unarchiveAlerts(notifications), 'Unable to Unpin notifications')

export const clearAllNotifications = (tab: Parameters<typeof deleteAllAlerts>[0]) =>
  withFailureAlert(deleteAllAlerts(tab), 'Unable to clear all alerts')
