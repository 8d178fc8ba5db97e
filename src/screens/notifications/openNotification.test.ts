/*
 * Checks where openNotification leads for each kind of address: a modal, a screen pushed over the
 * notifications, or back to the map. Navigation is replaced by spies, while the store is real, so
 * that the tests can read what opening a trip leaves in the state.
 */
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screenHost} from '@/navigation/host/screenHost'
import {Logger} from '@/platform/logger/Logger'
import {createStoreWithTasks} from '@/state/createStoreWithTasks'
import {setAppInstanceId} from '@/state/globalNavigationProps/actions'
import {selectProps} from '@/state/globalNavigationProps/selectors'
import {setPreferredRouteOption} from '@/state/map/actions'
import {defineStore, getStore} from '@/state/store'
import {themes} from '@/themes/themes'

import {openNotification} from './openNotification'

const theme = themes['quorvel-light']
const push = jest.spyOn(ThrottleNavigation, 'push').mockReturnValue()
const showModal = jest.spyOn(ThrottleNavigation, 'showModal').mockReturnValue()
const pop = jest.spyOn(screenHost, 'pop').mockImplementation(async id => id)

beforeEach(() => {
  // Forgets the recorded calls but keeps the stubbed implementations, so the spies need no new
  // set-up for each test.
  jest.clearAllMocks()
  defineStore(() => createStoreWithTasks(function* () {}))
  getStore().dispatch(setAppInstanceId('tree'))
  // A known starting value, which shows whether a case changed the preference or left it alone.
  getStore().dispatch(setPreferredRouteOption('bands'))
})

// The battery screen gets the vehicle whose notifications are listed, while the other two take V1
// from the address.
test.each([
  ['/V1/battery', 'BatteryStatusScreen', {vehicleId: 'listed'}],
  ['/V1/trouble-codes', 'MILScreen', {vehicleId: 'V1'}],
  ['/V1/drive/trip-incident?eventId=E7', 'IncidentDetectionScreen-E7', {vehicleId: 'V1'}],
])('%s shows %s over the notifications', (href, id, passProps) => {
  openNotification(href, {vehicleId: 'listed', theme})
  expect(showModal.mock.calls).toMatchObject([
    [{stack: {children: [{component: {id, passProps}}]}}],
  ])
  expect(pop).not.toHaveBeenCalled()
})

// The status in the address sets the colour of the top bar: 'overdue' gives red, and without a
// status it is blue.
test.each([
  ['/V1/care', 'CareScreen', undefined],
  ['/V1/care/C3?status=overdue', 'CareEventScreen', theme['generic/red']],
  ['/V1/care/C3', 'CareEventScreen', '#1f69f2'],
  ['/weather-snapshot/W3', 'WeatherAlertTimelineScreen', undefined],
])('%s puts %s on top of them', (href, id, color) => {
  openNotification(href, {vehicleId: 'listed', theme})
  const options = color && {topBar: {background: {color}}}
  expect(push.mock.calls).toMatchObject([['AlertsScreen', {component: {id, options}}]])
})

// The name 'toString' exists on every object by inheritance. It must not count as a route option,
// so 'bands' stays, whereas 'speedLimits' is stored as 'speedLimit'.
test.each([
  {href: '/V1/drive/trip-details?time=S&routeOption=speedLimits', trip: 'S', colours: 'speedLimit'},
  {href: '/V1/drive/trip-details?time=S&routeOption=toString', trip: 'S', colours: 'bands'},
  {href: '/V1/home', colours: 'bands'},
  {href: '/no/such/screen/any/more', colours: 'bands'},
  {href: undefined, colours: 'bands'},
])('$href leads back to the map', ({href, trip, colours}) => {
  jest.spyOn(Logger, 'error').mockReturnValue()
  openNotification(href, {vehicleId: 'listed', theme})
  expect(pop).toHaveBeenCalledWith('AlertsScreen')
  const state = getStore().getState()
  // Cases without a trip expect undefined here, meaning that the sheet was given no props.
  expect(selectProps(state, 'tree', 'TripsBottomSheet')).toEqual(
    trip && {vehicleId: 'V1', time: trip},
  )
  expect(state.map.preferredRouteOption).toBe(colours)
})
