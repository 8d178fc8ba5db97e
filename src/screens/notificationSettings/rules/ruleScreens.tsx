import {
  createNotificationRuleScreen,
  type NotificationRule,
} from '@/components/NotificationRules/createNotificationRuleScreen'
import {switchRules} from '@/components/NotificationRules/switchRules'
import {replaceFields, type Sensitivity} from '@/state/driveAlerts/settings'

import {amountRule} from './amountRule'
import {fuelEconomyRule} from './fuelEconomyRule'
import {createLevelControls} from './levelControls'
import {speedLimitsRule} from './speedLimitsRule'

const NOT_SAVED = 'Unable to save. Please try again.'

const SensitivityControls = createLevelControls<Sensitivity>([
  {value: 'excessive', label: 'EXCESSIVE'},
  {value: 'moderate', label: 'MODERATE'},
  {value: 'light', label: 'LIGHT'},
])

const manoeuvreRule = (
  rule: 'hardAcceleration' | 'hardBraking',
): NotificationRule<{enabled: boolean; level?: Sensitivity}> => ({
  read: ({[rule]: stored}) =>
    stored && {choices: {enabled: stored.enabled, level: stored.value}, amounts: {}},
  write: ({choices: {enabled, level}}) => replaceFields(rule, {enabled, value: level}),
  Controls: SensitivityControls,
})

const batteryRule: NotificationRule<{enabled: boolean; level?: 'low' | 'critical'}> = {
  read: ({battery}) =>
    battery && {choices: {enabled: battery.enabled, level: battery.threshold}, amounts: {}},
  write: ({choices: {enabled, level}}) => replaceFields('battery', {enabled, threshold: level}),
  Controls: createLevelControls([
    {value: 'low', label: 'LOW & CRITICAL'},
    {value: 'critical', label: 'CRITICAL ONLY'},
  ]),
}

export const HardAccelerationScreen = createNotificationRuleScreen('HardAccelerationScreen', {
  ...manoeuvreRule('hardAcceleration'),
  title: 'Rapid Acceleration',
  buttons: 'hardAcceleration',
  explanation:
    'Receive a notification when your vehicle rapidly accelerates excessively, moderately, or lightly.',
  layout: 'sentence',
  article: {
    url: '/en/articles/1027589-rapid-acceleration-alerts',
    text: 'Learn more about Rapid Acceleration alerts',
  },
  failure: NOT_SAVED,
})

export const HardBrakingScreen = createNotificationRuleScreen('HardBrakingScreen', {
  ...manoeuvreRule('hardBraking'),
  title: 'Hard Braking',
  buttons: 'hardBraking',
  explanation: 'Receive a notification when you hard brake excessively, moderately, or lightly.',
  layout: 'sentence',
  article: {
    url: '/en/articles/1027594-hard-braking-alerts',
    text: 'Learn more about Hard Braking alerts',
  },
  failure: NOT_SAVED,
})

export const TripStartEndScreen = createNotificationRuleScreen('TripStartEndScreen', {
  ...switchRules(
    {rule: 'tripStart', label: 'Alert me when a trip starts'},
    {rule: 'tripEnd', label: 'Alert me when a trip ends'},
  ),
  title: 'Trip Start and End',
  buttons: 'tripStartEnd',
  explanation: 'Receive a notification when your vehicle starts or ends a trip.',
  layout: 'sentence',
  article: {
    url: '/en/articles/2998562-trip-start-and-end-alerts',
    text: 'Learn more about Trip Start & End',
  },
})

export const BatteryNotificationSettingsScreen = createNotificationRuleScreen(
  'BatteryNotificationSettingsScreen',
  {
    ...batteryRule,
    title: 'Battery',
    buttons: 'battery',
    explanation:
      'Enable this notification to be alerted when your battery voltage dips below a certain number. Select Low & Critical to be notified when the voltage is below 12 volts. Select Critical Only to be notified when the voltage is below 11.5 volts.',
    layout: 'paragraphs',
    article: {url: '/en/articles/4409104', text: 'Learn more about Battery alerts'},
    failure: NOT_SAVED,
  },
)

export const DtcNotificationSettingsScreen = createNotificationRuleScreen(
  'DtcNotificationSettingsScreen',
  {
    ...switchRules({rule: 'dtc', label: 'Push Notifications'}),
    title: 'Diagnostic Trouble Codes',
    buttons: 'dtc',
    explanation:
      'Enable this notification to be alerted when your vehicle sends a diagnostic trouble code through your OBD2 port.',
    layout: 'paragraphs',
    article: {
      url: '/en/articles/1310852',
      text: 'Learn more about Diagnostic Trouble Code alerts',
    },
    failure: NOT_SAVED,
  },
)

export const DisconnectNotificationSettingsScreen = createNotificationRuleScreen(
  'DisconnectNotificationSettingsScreen',
  {
    ...switchRules({rule: 'disconnect', label: 'Push Notifications'}),
    title: 'Tamper Detection',
    buttons: 'disconnect',
    explanation: `Enable this notification to be alerted whenever Quorvel has been removed and then reinstalled.

The alert is sent after power is restored once the device has been reconnected.`,
    layout: 'paragraphs',
    article: {url: '/en/articles/1741009', text: 'Learn more about Tamper Detection alerts'},
    failure: NOT_SAVED,
  },
)

export const FuelLevelScreen = createNotificationRuleScreen('FuelLevelScreen', {
  ...amountRule({rule: 'fuelLevel', range: [0, 100], caption: 'FUEL', sign: '%'}),
  title: 'Fuel Level',
  buttons: 'fuelLevel',
  explanation: "Receive a notification when your vehicle's fuel level drops below the set amount.",
  layout: 'slider',
  article: {
    url: '/en/articles/2998579-fuel-level',
    text: 'Learn more about Fuel Level alerts',
  },
})

export const MilesDrivenScreen = createNotificationRuleScreen('MilesDrivenScreen', {
  ...amountRule({rule: 'milesDriven', range: [0, 500], caption: 'Miles', isDistance: true}),
  title: 'Distance Driven',
  buttons: 'milesDriven',
  explanation: 'Receive a notification when you drive over the distance you set.',
  layout: 'slider',
  article: {
    url: '/en/articles/1027602-distance-driven-alerts',
    text: 'Learn more about Distance Driven alerts',
  },
})

export const IdleEventScreen = createNotificationRuleScreen('IdleEventScreen', {
  ...amountRule({rule: 'idleEvent', range: [5, 180], caption: 'Minutes'}),
  title: 'Idle Event',
  buttons: 'idleEvent',
  explanation: 'Receive a notification each time your car has idled for longer than the time set.',
  layout: 'slider',
})

export const IdleTimeScreen = createNotificationRuleScreen('IdleTimeScreen', {
  ...amountRule({rule: 'idleTime', range: [0, 180], caption: 'Minutes'}),
  title: 'Idle Total',
  buttons: 'idleTime',
  explanation:
    'Receive a notification when the total idle time of a trip is over the time you set. This alert will appear at the end of the trip.',
  layout: 'slider',
})

export const FuelEconomyScreen = createNotificationRuleScreen('FuelEconomyScreen', {
  ...fuelEconomyRule,
  title: 'Trip Fuel Economy',
  buttons: 'fuelEconomy',
  explanation:
    'Receive a notification when your vehicle’s fuel economy goes outside the range you set.',
  layout: 'slider',
  article: {
    url: '/en/articles/1027604-trip-fuel-economy-alerts',
    text: 'Learn more about Trip Fuel Economy alerts',
  },
})

export const MaxSpeedScreen = createNotificationRuleScreen('MaxSpeedScreen', {
  ...amountRule({rule: 'maxSpeed', range: [0, 180], caption: 'MPH', isDistance: true}),
  title: 'Excessive Speed',
  buttons: 'maxSpeed',
  explanation: 'Receive a notification when your vehicle surpasses the excessive speed set.',
  layout: 'slider',
  article: {
    url: '/en/articles/3574766-speed-limits',
    text: 'Learn more about Excessive Speed alerts',
  },
})

export const SpeedLimitsScreen = createNotificationRuleScreen('SpeedLimitsScreen', {
  ...speedLimitsRule,
  title: 'Speed Limit',
  buttons: 'speedLimits',
  explanation: 'Visual speeds traveled compared to posted Speed Limits.',
  layout: 'slider',
  article: {
    url: '/en/articles/3574766-speed-limits',
    text: 'Learn more about Speed Limit alerts',
  },
})
