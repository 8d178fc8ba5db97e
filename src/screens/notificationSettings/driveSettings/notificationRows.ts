import {capitalize} from 'es-toolkit'

import {type PartRuleName, partRules} from '@/components/NotificationRules/partRules'
import type {IconName} from '@/icons/drawings'
import {pluralizeByCount} from '@/platform/text/pluralizeByCount'
import type {DriveAlertSettings} from '@/state/driveAlerts/settings'
import type {NameAboutVehicle} from '@/state/globalNavigationProps/inputs'
import {toWholeDistance} from '@/state/preferredUnits/formFigures'
import type {PreferredUnits} from '@/state/preferredUnits/preferredUnits'
import {round} from '@/state/preferredUnits/round'

export interface FencesSummary {
  count: number
  isAnyActive: boolean
}

/** Everything that can cause notifications about a vehicle. */
export interface NotificationSettings {
  rules: DriveAlertSettings
  geoZones: FencesSummary
  curfews: FencesSummary
  hasSpeedBands: boolean
}

interface NotificationRow {
  title: string
  icon: IconName
  isOn: (settings: NotificationSettings) => boolean
  /** Empty when there is nothing to show. */
  formatValue?: (settings: NotificationSettings, units: PreferredUnits) => string
  screen: NameAboutVehicle
  /** Whether the row opens a form that closes when it is saved. Others open further lists. */
  isForm?: boolean
}

const isOn = (rule: {enabled: boolean} | undefined) => rule?.enabled === true

const formatLevel = (rule: DriveAlertSettings['hardBraking']) =>
  rule?.enabled && rule.value ? capitalize(rule.value) : ''

const counted = (count: number, word: string) => `${count} ${pluralizeByCount(count)(word)}`

function rowOfPart(rule: PartRuleName): NotificationRow {
  const {formatValue, ...row} = partRules[rule]
  return {
    ...row,
    isOn: ({rules}) => isOn(rules[rule]),
    formatValue: ({rules}) => formatValue(rules),
    isForm: true,
  }
}

/** In the order of the screen. */
export const notificationRows: readonly NotificationRow[] = [
  {
    title: 'Speed',
    icon: 'speedometer',
    isOn: ({rules, hasSpeedBands}) =>
      hasSpeedBands || isOn(rules.speedLimits) || isOn(rules.maxSpeed),
    screen: 'SpeedScreen',
  },
  {
    title: 'Geo-Zones',
    icon: 'geoZone',
    isOn: ({geoZones}) => geoZones.isAnyActive,
    formatValue: ({geoZones}) => counted(geoZones.count, 'zone'),
    screen: 'GeoZonesScreen',
  },
  {
    title: 'Impact Detection',
    icon: 'impact',
    isOn: ({rules}) => isOn(rules.incidentDetection),
    formatValue: ({rules}) => (isOn(rules.incidentDetection) ? 'Alert when impact detected' : ''),
    screen: 'IncidentDetectionSettingsScreen',
  },
  {
    title: 'National Weather Service',
    icon: 'weather',
    isOn: ({rules}) => isOn(rules.weather),
    formatValue: ({rules}) => (isOn(rules.weather) ? 'Alert when within severe weather area' : ''),
    screen: 'WeatherSettingsScreen',
    isForm: true,
  },
  {
    title: 'Rapid Acceleration',
    icon: 'rapidAcceleration',
    isOn: ({rules}) => isOn(rules.hardAcceleration),
    formatValue: ({rules}) => formatLevel(rules.hardAcceleration),
    screen: 'HardAccelerationScreen',
    isForm: true,
  },
  {
    title: 'Hard Braking',
    icon: 'hardBraking',
    isOn: ({rules}) => isOn(rules.hardBraking),
    formatValue: ({rules}) => formatLevel(rules.hardBraking),
    screen: 'HardBrakingScreen',
    isForm: true,
  },
  {
    title: 'Curfew',
    icon: 'clock',
    isOn: ({curfews}) => curfews.isAnyActive,
    formatValue: ({curfews}) => counted(curfews.count, 'set time'),
    screen: 'CurfewsScreen',
  },
  {
    title: 'Trip Start and End',
    icon: 'route',
    isOn: ({rules}) => isOn(rules.tripStart) || isOn(rules.tripEnd),
    formatValue({rules}) {
      const ends = [isOn(rules.tripStart) && 'starting', isOn(rules.tripEnd) && 'ending']
      const told = ends.filter(end => end !== false)
      return told.length > 0 ? `Trips ${told.join(' and ')}` : ''
    },
    screen: 'TripStartEndScreen',
    isForm: true,
  },
  rowOfPart('fuelLevel'),
  {
    title: 'Distance Driven',
    icon: 'road',
    isOn: ({rules}) => isOn(rules.milesDriven),
    formatValue: ({rules: {milesDriven: rule}}, units) =>
      rule?.enabled
        ? `${toWholeDistance(rule.value, units)} ${units.toPreferredUnit('miles')}`
        : '',
    screen: 'MilesDrivenScreen',
    isForm: true,
  },
  {
    title: 'Idle Time',
    icon: 'idling',
    isOn: ({rules}) => isOn(rules.idleEvent) || isOn(rules.idleTime),
    formatValue({rules: {idleEvent, idleTime}}) {
      const event = idleEvent?.enabled && `Event: ${counted(idleEvent.value, 'min')}`
      const total = idleTime?.enabled && `Total ${counted(idleTime.value, 'min')}`
      return [event, total].filter(text => text).join(', ')
    },
    screen: 'IdleScreen',
  },
  {
    title: 'Trip Fuel Economy',
    icon: 'leaf',
    isOn: ({rules}) => isOn(rules.fuelEconomy),
    formatValue({rules: {fuelEconomy: rule}}, {toPreferredFuelEconomy, toPreferredUnit}) {
      if (!rule?.enabled) return ''
      const [one, other] = [rule.valueMin ?? 0, rule.valueMax ?? 0].map(mpg =>
        round(0, toPreferredFuelEconomy(mpg)),
      )
      return `${one} - ${other} ${toPreferredUnit('mpg')}`
    },
    screen: 'FuelEconomyScreen',
    isForm: true,
  },
  rowOfPart('battery'),
  rowOfPart('dtc'),
  rowOfPart('disconnect'),
]
