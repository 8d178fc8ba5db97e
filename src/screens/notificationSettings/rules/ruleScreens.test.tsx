import {act, fireEvent, render, screen} from '@testing-library/react'
import type {SharedValue} from 'react-native-reanimated'
import {createStore} from 'redux'

import {emit} from '@/navigation/host/hostEvents'
import {HostedInstanceContext} from '@/navigation/host/hostedInstance'
import {fetchDriveAlertsSettings, PATCH_DRIVE_ALERTS} from '@/state/driveAlerts/actions'
import {setAppInstanceId, setRecord} from '@/state/globalNavigationProps/actions'
import {isRequestAction} from '@/state/requests/actions'
import {rootReducer} from '@/state/rootReducer'
import {fetchAccount} from '@/state/user/actions'

import {answered} from '../../../../test/answered'
import {NavigationSurroundings} from '../../../../test/NavigationSurroundings'
import {separateHandles} from './fuelEconomyRule'
import * as ruleScreens from './ruleScreens'

// In tests, an animated path gets properties that browsers do not know.
jest.mock('@/components/ArcSlider/Track', () => ({Track: () => null}))

// Leaves the value between two steps.
jest.mock('@/components/ArcSlider/animateStep', () => ({
  animateStep: (value: SharedValue<number>, by: number) => value.set(value.get() + 0.66 * by),
}))

const screens = {...ruleScreens}

type ScreenName = keyof typeof screens

const units = {
  imperial: {preferredUnits: 'imperial', preferredFuelEconomyUnits: 'mpg'},
  metric: {preferredUnits: 'metric', preferredFuelEconomyUnits: 'l100km'},
  perLiter: {preferredUnits: 'metric', preferredFuelEconomyUnits: 'kml'},
}

const rules = {
  tripStart: {enabled: true},
  tripEnd: {enabled: false},
  dtc: {enabled: true},
  disconnect: {enabled: false},
  battery: {enabled: true, threshold: 'critical'},
  speedLimits: {enabled: true, threshold: 10},
  tripSummary: {
    hardAcceleration: {enabled: true, value: 'moderate'},
    hardBraking: {enabled: false, value: 'light'},
    fuelLevel: {enabled: true, value: 42.6},
    milesDriven: {enabled: true, value: 100},
    maxSpeed: {enabled: false, value: 80},
    idleEvent: {enabled: true, value: 15},
    idleTime: {enabled: false, value: 45},
    fuelEconomy: {enabled: true, valueMin: 20, valueMax: 40},
  },
}

/** Opens the form for a vehicle with these notification rules. */
function open(name: ScreenName, system: keyof typeof units, stored: object = rules) {
  const store = createStore(rootReducer)
  const fetchSettings = fetchDriveAlertsSettings({vehicleId: 'V', userId: 'U'})
  store.dispatch(answered(fetchAccount(), units[system]))
  store.dispatch(answered(fetchSettings, {_id: 'D', vehicleId: 'V', ...stored}))
  store.dispatch(setAppInstanceId('now'))
  store.dispatch(setRecord('now', name, {vehicleId: 'V'}))
  const Screen = screens[name]
  render(
    <NavigationSurroundings store={store} appInstanceId="now" componentId={name}>
      <HostedInstanceContext value={{key: 1, componentId: name}}>
        <Screen />
      </HostedInstanceContext>
    </NavigationSurroundings>,
  )
  return {
    /** Saves the form, and returns what was sent. */
    save(prefix: string) {
      act(() => emit('buttonPressed', {componentId: name, buttonId: `${prefix}SaveButton`}))
      return store
        .getState()
        .driveAlerts.loading.filter(({type}) => type === PATCH_DRIVE_ALERTS)
        .filter(isRequestAction)
        .map(({payload}) => payload?.request)
    },
  }
}

const press = (name: string) => () => fireEvent.click(screen.getByRole('button', {name}))
const toggle = (name: string) => () => fireEvent.click(screen.getByRole('switch', {name}))
/** Changes a value by ten units. */
const leap =
  (slider: string, key: 'ArrowUp' | 'ArrowDown', times = 1) =>
  () => {
    for (let count = 0; count < times; count++)
      fireEvent.keyDown(screen.getByRole('slider', {name: slider}), {key, shiftKey: true})
  }
const near = (value: number) => expect.closeTo(value, 2)

interface Saving {
  screen: ScreenName
  /** The first part of the ids of the buttons. */
  buttons: string
  units?: keyof typeof units
  stored?: object
  change?: () => void
  /** The new values by their paths. */
  body: Record<string, unknown>
}

const trip = '/tripSummary'

test.each<Saving>([
  {
    screen: 'HardAccelerationScreen',
    buttons: 'hardAcceleration',
    change: press('LIGHT'),
    body: {
      [`${trip}/hardAcceleration/enabled`]: true,
      [`${trip}/hardAcceleration/value`]: 'light',
    },
  },
  {
    screen: 'HardBrakingScreen',
    buttons: 'hardBraking',
    // An unknown level stays unchanged.
    stored: {tripSummary: {hardBraking: {enabled: false, value: 'extreme'}}},
    change: toggle('Hard Braking'),
    body: {[`${trip}/hardBraking/enabled`]: true, [`${trip}/hardBraking/value`]: 'extreme'},
  },
  {
    screen: 'BatteryNotificationSettingsScreen',
    buttons: 'battery',
    // No level was selected yet, and none is sent.
    stored: {battery: {enabled: false}},
    change: toggle('Battery'),
    body: {'/battery/enabled': true},
  },
  {
    screen: 'TripStartEndScreen',
    buttons: 'tripStartEnd',
    change: toggle('Alert me when a trip ends'),
    body: {'/tripStart/enabled': true, '/tripEnd/enabled': true},
  },
  {
    screen: 'BatteryNotificationSettingsScreen',
    buttons: 'battery',
    change: press('LOW & CRITICAL'),
    body: {'/battery/enabled': true, '/battery/threshold': 'low'},
  },
  {screen: 'DtcNotificationSettingsScreen', buttons: 'dtc', body: {'/dtc/enabled': true}},
  {
    screen: 'DisconnectNotificationSettingsScreen',
    buttons: 'disconnect',
    body: {'/disconnect/enabled': false},
  },
  {
    screen: 'FuelLevelScreen',
    buttons: 'fuelLevel',
    body: {[`${trip}/fuelLevel/enabled`]: true, [`${trip}/fuelLevel/value`]: 42.6},
  },
  {
    screen: 'FuelLevelScreen',
    buttons: 'fuelLevel',
    change: leap('Fuel Level', 'ArrowUp', 6),
    body: {[`${trip}/fuelLevel/enabled`]: true, [`${trip}/fuelLevel/value`]: 100},
  },
  {
    screen: 'MilesDrivenScreen',
    buttons: 'milesDriven',
    body: {[`${trip}/milesDriven/enabled`]: true, [`${trip}/milesDriven/value`]: 100},
  },
  {
    screen: 'MilesDrivenScreen',
    buttons: 'milesDriven',
    units: 'metric',
    // The form shows 161 kilometres, which are 100.04 miles.
    body: {[`${trip}/milesDriven/enabled`]: true, [`${trip}/milesDriven/value`]: 100},
  },
  {
    screen: 'IdleEventScreen',
    buttons: 'idleEvent',
    units: 'metric',
    change: leap('Idle Event', 'ArrowDown', 2),
    body: {[`${trip}/idleEvent/enabled`]: true, [`${trip}/idleEvent/value`]: 5},
  },
  {
    screen: 'IdleEventScreen',
    buttons: 'idleEvent',
    change: press('Increase'),
    body: {[`${trip}/idleEvent/enabled`]: true, [`${trip}/idleEvent/value`]: 16},
  },
  {
    screen: 'IdleTimeScreen',
    buttons: 'idleTime',
    change: toggle('Idle Total'),
    body: {[`${trip}/idleTime/enabled`]: true, [`${trip}/idleTime/value`]: 45},
  },
  {
    screen: 'MaxSpeedScreen',
    buttons: 'maxSpeed',
    body: {[`${trip}/maxSpeed`]: {enabled: false, value: 80}},
  },
  {
    screen: 'MaxSpeedScreen',
    buttons: 'maxSpeed',
    units: 'metric',
    change: leap('Excessive Speed', 'ArrowUp', 17),
    // 290 kilometres per hour.
    body: {[`${trip}/maxSpeed`]: {enabled: false, value: near(180.2)}},
  },
  {
    screen: 'SpeedLimitsScreen',
    buttons: 'speedLimits',
    units: 'metric',
    body: {'/speedLimits': {enabled: true, threshold: 10}},
  },
  {
    screen: 'SpeedLimitsScreen',
    buttons: 'speedLimits',
    stored: {},
    body: {'/speedLimits': {enabled: false, threshold: 0}},
  },
  {
    screen: 'FuelEconomyScreen',
    buttons: 'fuelEconomy',
    // Moves it past the other limit.
    change: leap('First limit', 'ArrowUp', 3),
    body: {
      [`${trip}/fuelEconomy/enabled`]: true,
      [`${trip}/fuelEconomy/valueMin`]: 40,
      [`${trip}/fuelEconomy/valueMax`]: 50,
    },
  },
  {
    screen: 'FuelEconomyScreen',
    buttons: 'fuelEconomy',
    units: 'perLiter',
    // From 9 kilometres per litre to 19, past the other limit at 17.
    change: leap('First limit', 'ArrowUp'),
    body: {
      [`${trip}/fuelEconomy/enabled`]: true,
      [`${trip}/fuelEconomy/valueMin`]: 40,
      [`${trip}/fuelEconomy/valueMax`]: near(44.69),
    },
  },
  {
    screen: 'FuelEconomyScreen',
    buttons: 'fuelEconomy',
    units: 'metric',
    stored: {tripSummary: {fuelEconomy: {enabled: true, valueMin: 20, valueMax: 150}}},
    // From 12 litres to 22: the lower figure is the better economy.
    change: leap('First limit', 'ArrowUp'),
    body: {
      [`${trip}/fuelEconomy/enabled`]: true,
      [`${trip}/fuelEconomy/valueMin`]: near(10.69),
      [`${trip}/fuelEconomy/valueMax`]: 150,
    },
  },
])('$screen sends $body', ({body, buttons, change, screen, stored, units = 'imperial'}) => {
  const {save} = open(screen, units, stored)
  change?.()
  const operations = Object.entries(body).map(([path, value]) => ({op: 'replace', path, value}))
  expect(save(buttons)).toEqual([{url: '/drive-alerts/D', method: 'PATCH', data: operations}])
})

test('there is nothing to save for a rule that the vehicle does not have', () => {
  const {save} = open('TripStartEndScreen', 'imperial', {tripStart: {enabled: true}})
  expect(screen.queryByRole('switch')).toBeNull()
  expect(save('tripStartEnd')).toEqual([])
})

test.each([
  [40, 'below', 30],
  [0, 'below', 10],
  [4, 'below', 0],
  [50, 'above', 60],
  [120, 'above', 110],
  [117, 'above', 120],
] as const)(
  'a handle that is let go on the other one at %d goes %s it, to %d',
  (other, side, place) => {
    expect(separateHandles(other, side, [0, 120])).toBe(place)
  },
)
