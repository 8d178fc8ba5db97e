/*
 * Builds the changes that delete, pin and unpin notifications. Each export picks an action from
 * the alerts state, gives it a title for the failure case and passes both through one shared
 * helper, which attaches the error alert by way of whenRefused.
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

interface OneAlert {
  vehicleId: string
  messageId: string
}

interface SeveralAlerts {
  vehicleId: string
  messageIds: readonly string[]
}

/** The change shows at once. If the service refuses it, it is undone and the user gets an alert. */
const telling = <Change extends Action & {meta: ChangeMeta}>(
  change: Change,
  title: string,
  message = `${title}, please try again.`,
) =>
  whenRefused(change, (_, responseError) =>
    showConditionalVehicleErrorAlert({responseError, title, message}),
  )

export const clearAlert = (alert: OneAlert) => telling(deleteAlert(alert), 'Unable to delete alert')

/**
 * Pinning is archiving in the alerts state. The single id goes into a list because archiveAlerts
 * takes several: 'a' becomes ['a'].
 */
export const pinAlert = ({vehicleId, messageId}: OneAlert) =>
  telling(archiveAlerts({vehicleId, messageIds: [messageId]}), 'Unable to archive alert')

export const unpinAlert = (alert: OneAlert) =>
  telling(unarchiveAlert(alert), 'Unable to unarchive alert')

/**
 * The message is written out because the default would repeat the plural title: "Unable to clear
 * alerts, please try again."
 */
export const clearAlerts = (alerts: SeveralAlerts) =>
  telling(
    deleteAlerts(alerts),
    'Unable to clear alerts',
    'Unable to clear alert, please try again.',
  )

export const pinAlerts = (alerts: SeveralAlerts) =>
  telling(archiveAlerts(alerts), 'Unable to Pin notifications')

export const unpinAlerts = (alerts: SeveralAlerts) =>
  telling(unarchiveAlerts(alerts), 'Unable to Unpin notifications')

/**
 * The parameter type is taken from deleteAllAlerts, so it follows that signature.
 */
export const clearAllAlerts = (tab: Parameters<typeof deleteAllAlerts>[0]) =>
  telling(deleteAllAlerts(tab), 'Unable to clear all alerts')
