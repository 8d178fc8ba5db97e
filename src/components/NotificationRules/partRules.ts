import type {IconName} from '@/icons/drawings'
import type {DriveAlertSettings} from '@/state/driveAlerts/settings'
import type {NameAboutVehicle} from '@/state/globalNavigationProps/inputs'
import {round} from '@/state/preferredUnits/round'

import {getBatteryThresholdDisplayText} from './getBatteryThresholdDisplayText'

interface PartRule {
  title: string
  icon: IconName
  /** Empty when there is nothing to show. */
  formatValue: (settings: DriveAlertSettings) => string
  screen: NameAboutVehicle
}

/** The notification rules about one part of the vehicle. They are also linked on the screen that shows the state of
 * that part. */
export const partRules = {
  fuelLevel: {
    title: 'Fuel Level',
    icon: 'fuel',
    formatValue: ({fuelLevel: rule}) => (rule?.enabled ? `${round(0, rule.value)}% left` : ''),
    screen: 'FuelLevelScreen',
  },
  battery: {
    title: 'Battery',
    icon: 'battery',
    formatValue: ({battery}) => getBatteryThresholdDisplayText(battery?.threshold),
    screen: 'BatteryNotificationSettingsScreen',
  },
  dtc: {
    title: 'Diagnostic Trouble Code',
    icon: 'engine',
    formatValue: () => '',
    screen: 'DtcNotificationSettingsScreen',
  },
  disconnect: {
    title: 'Tamper Detection',
    icon: 'obd',
    formatValue: () => '',
    screen: 'DisconnectNotificationSettingsScreen',
  },
} satisfies Partial<Record<keyof DriveAlertSettings, PartRule>>

export type PartRuleName = keyof typeof partRules
