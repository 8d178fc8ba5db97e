import type {DriveAlertSettings} from '@/state/driveAlerts/settings'

type Threshold = NonNullable<DriveAlertSettings['battery']>['threshold']

/** How low the battery must be to be told. */
export const getBatteryThresholdDisplayText = (threshold: Threshold | undefined) =>
  threshold === 'critical' ? 'Critical Only' : 'Low & Critical'
