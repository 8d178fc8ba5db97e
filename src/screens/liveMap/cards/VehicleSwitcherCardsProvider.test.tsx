import {act, render} from '@testing-library/react'

import {withBottomSheetStack} from '@/app/wrappers/withBottomSheetStack'
import {setToken} from '@/state/authorization/actions'
import {createStoreWithTasks} from '@/state/createStoreWithTasks'
import {setAppInstanceId, setProps} from '@/state/globalNavigationProps/actions'
import {selectProps} from '@/state/globalNavigationProps/selectors'
import {type Action} from '@/state/requests/actions'
import {fetchVehicle, setSortedVehicleIds} from '@/state/vehicles/actions'
import type {VehicleDocument} from '@/state/vehicles/vehicleDocument'

import {answered} from '../../../../test/answered'
import {NavigationSurroundings} from '../../../../test/NavigationSurroundings'
import {TripTimelineSheetProvider} from '../trips/tripSheets'
import {useOnVehicleSwitch} from './useOnVehicleSwitch'
import {
  useVehicleSwitcherCardsContext,
  type VehicleSwitcherCardsContextValue,
} from './VehicleSwitcherCardsContext'
import {VehicleSwitcherCardsProvider} from './VehicleSwitcherCardsProvider'

const APP = 'test'
const SCREEN = 'VehiclesScreen'

let cards: VehicleSwitcherCardsContextValue
let onVehicleSwitch: (index: number) => void
function Strip() {
  cards = useVehicleSwitcherCardsContext()
  onVehicleSwitch = useOnVehicleSwitch()
  return null
}
const Screen = withBottomSheetStack(() => (
  <TripTimelineSheetProvider snapPoints={[200]}>
    <VehicleSwitcherCardsProvider>
      <Strip />
    </VehicleSwitcherCardsProvider>
  </TripTimelineSheetProvider>
))

// Requests are never answered, so they stay in progress.
const {store} = createStoreWithTasks(function* () {})
const dispatch = (action: Action) => act(async () => void store.dispatch(action))
const report = (document: VehicleDocument) =>
  dispatch(answered(fetchVehicle({vehicleId: document._id}), document))
const selectedVehicleId = () => selectProps(store.getState(), APP, SCREEN)?.vehicleId

const known = new Set<Action>()
/** The vehicles and devices that were requested since the last call. */
function takeRequests() {
  const {vehicles, deviceHealth} = store.getState()
  const sent = [...vehicles.loading, ...deviceHealth.loading].filter(action => !known.has(action))
  for (const action of sent) known.add(action)
  const urls = JSON.stringify(sent.map(({payload}) => payload)).matchAll(/"url":"\/[\w-]+\/(\w+)"/g)
  return [...urls].map(([, id]) => id).join(' ')
}

beforeEach(async () => {
  await dispatch(setToken('token'))
  await dispatch(setAppInstanceId(APP))
  await dispatch(setProps(APP, SCREEN, {vehicleId: 'b'}))
  await dispatch(setSortedVehicleIds(['a', 'b', 'c']))
  for (const _id of ['a', 'b', 'c']) await report({_id, imei: `device${_id}`})
  render(
    <NavigationSurroundings store={store} appInstanceId={APP} componentId={SCREEN}>
      <Screen />
    </NavigationSurroundings>,
  )
  takeRequests()
})

test.each([
  ['c', 'a', 'b'],
  ['b', 'c'],
  ['d', 'a', 'e', 'b'],
])('the card of the vehicle stays where the order becomes %s, %s, …', async (...vehicleIds) => {
  await dispatch(setSortedVehicleIds(vehicleIds))
  const index = vehicleIds.indexOf('b')
  expect(cards.getCurrentVehicleId()).toBe('b')
  expect(cards.animatedCurrentIndex.get()).toBe(index)
  expect(cards.animatedPosition.get()).toBe(index * cards.snapInterval)
})

test('data that reports do not contain is fetched when the vehicle parks or gets a device', async () => {
  await report({_id: 'b', imei: 'deviceb', stats: {isRunning: true}})
  expect(takeRequests()).toBe('')
  await report({_id: 'b', imei: 'deviceb', stats: {isRunning: false}})
  expect(takeRequests()).toBe('a b c')
  await report({_id: 'b', imei: 'other', stats: {isRunning: false}})
  expect(takeRequests()).toBe('other')
})

test.each([
  // The screen fetches the vehicle itself when it was not the selected one.
  [0, 'a', 'devicea'],
  [1, 'b', 'a b c deviceb'],
  [7, 'c', 'devicec'],
])('the strip comes to rest on card %d', (index, vehicleId, requests) => {
  act(() => onVehicleSwitch(index))
  expect([selectedVehicleId(), takeRequests()]).toEqual([vehicleId, requests])
})

test('without vehicles none is selected', async () => {
  await dispatch(setSortedVehicleIds([]))
  act(() => onVehicleSwitch(0))
  expect([selectedVehicleId(), takeRequests()]).toEqual([undefined, ''])
})
