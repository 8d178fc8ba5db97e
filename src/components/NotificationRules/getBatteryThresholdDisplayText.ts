import type {DriveAlertSettings} from '@/state/driveAlerts/settings'

type Threshold = NonNullable<DriveAlertSettings['battery']>['threshold']

/** The charge of the battery below which the user is notified. */
export const getBatteryThresholdDisplayText = (threshold: Threshold | undefined) =>
  threshold === 'critical' ? 'Critical Only' : 'Low & Critical'
