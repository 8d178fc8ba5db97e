import {createStoreWithTasks} from '@/state/createStoreWithTasks'
import {setAppInstanceId, setRecord} from '@/state/globalNavigationProps/actions'
import {defineStore, getStore} from '@/state/store'

import type {BareComponent} from '../host/host.types'
import {hostState, onHostStateChange} from '../host/hostState'
import {focusedScreen} from '../host/model'
import {screenHost} from '../host/screenHost'
import {screen} from '../rootLayout'
import {ForwardNavigation} from './ForwardNavigation'
import {ThrottleNavigation} from './ThrottleNavigation'

const Car: BareComponent = () => null
Car.navigationOptions = {
  topBar: {
    title: {component: {name: 'VehicleScreen', id: 'CarTitle'}},
    rightButtons: [
      {id: 'save', text: 'Save'},
      {id: 'menu', component: {name: 'VehicleScreen', id: 'CarMenu', passProps: {vehicleId: 'V1'}}},
    ],
  },
}
screenHost.register('VehicleScreen', () => Car, Car)

const car = (ending?: string, inputs = {vehicleId: 'V1'}) =>
  screen('VehicleScreen', inputs, {}, ending)
const shownModals = () => hostState().tree.modals.map(({id}) => id)
const props = () => getStore().getState().globalNavigationProps.data?.now

beforeEach(async () => {
  defineStore(() => createStoreWithTasks(function* () {}))
  getStore().dispatch(setAppInstanceId('now'))
  await screenHost.setRoot({stack: {children: [car()]}})
})

test('a screen gets its inputs, and its top bar none of an earlier screen', async () => {
  getStore().dispatch(setRecord('now', 'CarTitle', {vehicleId: 'earlier'}))
  await ForwardNavigation.push('VehicleScreen', car('second', {vehicleId: 'V1'}))
  expect(props()).toEqual({
    'VehicleScreen-second': {vehicleId: 'V1'},
    CarTitle: undefined,
    CarMenu: {vehicleId: 'V1'},
  })
})

test('of several screens in one stack only the last starts in focus', async () => {
  await ForwardNavigation.setStackRoot('VehicleScreen', [car('a', {vehicleId: 'V2'}), car('b')])
  expect(props()).toMatchObject({
    'VehicleScreen-a': {vehicleId: 'V2', initialIsScreenFocusedData: {isScreenFocused: false}},
    'VehicleScreen-b': {initialIsScreenFocusedData: {isScreenFocused: true}},
  })
})

test('a second command while the first one moves is dropped', async () => {
  jest.useFakeTimers()
  const warn = jest.spyOn(console, 'warn').mockReturnValue()
  const show = (id: string) => ThrottleNavigation.showModal({stack: {id, children: [car(id)]}})
  show('first')
  await jest.advanceTimersByTimeAsync(299)
  show('too early')
  ThrottleNavigation.push('VehicleScreen', car('too early'))
  await jest.advanceTimersByTimeAsync(1)
  show('second')
  expect(shownModals()).toEqual(['first', 'second'])
  expect(warn).toHaveBeenCalledTimes(2)
})

test('a command waits for the code of what it shows, and later ones wait with it', async () => {
  const fetchCode = jest.fn(async () => screenHost.register('Trip', () => Car, Car))
  screenHost.registerLater(fetchCode)
  const showing = screenHost.showModal({
    stack: {id: 'trip', children: [{component: {name: 'Trip'}}]},
  })
  const dismissing = screenHost.dismissModal('trip')
  await Promise.all([showing, dismissing])
  expect(fetchCode).toHaveBeenCalledTimes(1)
  expect(shownModals()).toEqual([])
})

test('a screen whose code comes late has its inputs in the tree that stands by then', async () => {
  screenHost.registerLater(async () => screenHost.register('CareScreen', () => Car, Car))
  const opening = ForwardNavigation.push('VehicleScreen', screen('CareScreen', {vehicleId: 'V1'}))
  getStore().dispatch(setAppInstanceId('next'))
  await opening
  expect(props()).toEqual({})
  expect(getStore().getState().globalNavigationProps.data?.next).toMatchObject({
    CareScreen: {vehicleId: 'V1'},
  })
})

test('a screen whose code comes late is not opened over the screens that were asked for meanwhile', async () => {
  screenHost.registerLater(async () => screenHost.register('GarageScreen', () => Car, Car))
  const opening = ForwardNavigation.push('VehicleScreen', screen('GarageScreen'))
  const replacing = screenHost.setRoot({stack: {children: [car('next')]}})
  const drawn: (string | undefined)[] = []
  const stop = onHostStateChange(() => drawn.push(focusedScreen(hostState().tree)?.id))
  await Promise.all([opening, replacing])
  stop()
  expect(drawn).toEqual(['VehicleScreen-next'])
})
