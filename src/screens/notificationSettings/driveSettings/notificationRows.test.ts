import type {DriveAlertSettings} from '@/state/driveAlerts/settings'
import {createPreferredUnits} from '@/state/preferredUnits/preferredUnits'

import {type NotificationSettings, notificationRows} from './notificationRows'

const noRules: DriveAlertSettings = {driveAlertsId: 'D', vehicleId: 'V'}
const noFences = {count: 0, isAnyActive: false}

const on = {enabled: true}
const off = {enabled: false}
const allOn: DriveAlertSettings = {
  ...noRules,
  maxSpeed: {...on, value: 80},
  incidentDetection: on,
  weather: on,
  hardAcceleration: {...on, value: 'excessive'},
  hardBraking: {...on, value: 'light'},
  tripStart: on,
  tripEnd: on,
  fuelLevel: {...on, value: 24.6},
  milesDriven: {...on, value: 100},
  idleEvent: {...on, value: 10},
  idleTime: {...on, value: 30},
  fuelEconomy: {...on, valueMin: 20, valueMax: 40},
  battery: {...on, threshold: 'critical'},
  dtc: on,
  disconnect: on,
}

const imperial = createPreferredUnits()

/** The titles and values of the rows, and which are on. */
function readRows(
  rules: DriveAlertSettings,
  {units = imperial, ...settings}: Partial<NotificationSettings> & {units?: typeof imperial} = {},
) {
  const all = {rules, geoZones: noFences, curfews: noFences, hasSpeedBands: false, ...settings}
  const rows = notificationRows.map(
    ({title, formatValue}) => [title, formatValue?.(all, units) ?? ''] as const,
  )
  return {
    texts: Object.fromEntries(rows.filter(([, text]) => text !== '')),
    on: notificationRows.filter(({isOn}) => isOn(all)).map(({title}) => title),
  }
}

test('rules that are on show their values', () => {
  const {texts, on} = readRows(allOn, {
    geoZones: {count: 1, isAnyActive: true},
    curfews: {count: 2, isAnyActive: true},
  })
  expect(texts).toEqual({
    'Geo-Zones': '1 zone',
    'Impact Detection': 'Alert when impact detected',
    'National Weather Service': 'Alert when within severe weather area',
    'Rapid Acceleration': 'Excessive',
    'Hard Braking': 'Light',
    Curfew: '2 set times',
    'Trip Start and End': 'Trips starting and ending',
    'Fuel Level': '25% left',
    'Distance Driven': '100 miles',
    'Idle Time': 'Event: 10 mins, Total 30 mins',
    'Trip Fuel Economy': '20 - 40 mpg',
    Battery: 'Critical Only',
  })
  expect(on).toEqual(notificationRows.map(({title}) => title))
})

test('rules that are off or missing show no value', () => {
  const none = {'Geo-Zones': '0 zones', Curfew: '0 set times', Battery: 'Low & Critical'}
  expect(readRows(noRules)).toEqual({texts: none, on: []})
  const battery = {...off, threshold: 'critical'} as const
  const hardBraking = {...off, value: 'light'} as const
  expect(readRows({...noRules, battery, hardBraking})).toEqual({
    texts: {...none, Battery: 'Critical Only'},
    on: [],
  })
})

test.each<[string, Partial<DriveAlertSettings>, string | undefined]>([
  ['Trip Start and End', {tripStart: on, tripEnd: off}, 'Trips starting'],
  ['Trip Start and End', {tripStart: off, tripEnd: on}, 'Trips ending'],
  ['Idle Time', {idleEvent: {...on, value: 1}, idleTime: {...off, value: 30}}, 'Event: 1 min'],
  ['Idle Time', {idleTime: {...on, value: 30}}, 'Total 30 mins'],
  ['Hard Braking', {hardBraking: on}, undefined],
])('%s when only a part is on: %j', (title, rules, text) => {
  const rows = readRows({...noRules, ...rules})
  expect(rows.texts[title]).toBe(text)
  expect(rows.on).toEqual([title])
})

test('figures are in the units of the user', () => {
  const {texts} = readRows(allOn, {units: createPreferredUnits('metric', 'l100km')})
  expect(texts).toMatchObject({
    'Distance Driven': '161 kilometers',
    // The stored lower limit comes first, although in this unit it is the larger number.
    'Trip Fuel Economy': '12 - 6 l/100km',
  })
})

test('speed bands alone turn the row about speed on', () => {
  expect(readRows(noRules, {hasSpeedBands: true}).on).toEqual(['Speed'])
})
