import {createStoreWithTasks} from './createStoreWithTasks'
import {setAppInstanceId, setProps} from './globalNavigationProps/actions'
import {selectOnMap} from './selectOnMap'

const {store} = createStoreWithTasks(function* () {})
const select = (...selections: Parameters<typeof selectOnMap>[1][]) => {
  for (const selection of selections) selectOnMap(store, selection)
}
const shown = () => {
  const {globalNavigationProps, selectedVehicleId} = store.getState()
  const {VehiclesScreen: map, TripsBottomSheet: trips} = globalNavigationProps.data!.tree!
  return {map, trips, remembered: selectedVehicleId.data}
}

beforeEach(() => {
  store.dispatch(setAppInstanceId('tree'))
  select({vehicleId: 'a'})
})

test('a trip is selected on the map and in its open sheet, and goes with its vehicle', () => {
  select({tripId: 'T1'})
  expect(shown()).toEqual({map: expect.objectContaining({tripId: 'T1'}), remembered: 'a'})

  store.dispatch(setProps('tree', 'TripsBottomSheet', {vehicleId: 'a'}))
  select({tripId: null, isUnselectedTripMode: true}, {tripId: 'T2'}, {vehicleId: 'a'})
  const selected = {vehicleId: 'a', tripId: 'T2', isUnselectedTripMode: false}
  expect(shown()).toEqual({map: selected, trips: selected, remembered: 'a'})

  select({vehicleId: 'b'})
  expect(shown()).toEqual({map: {vehicleId: 'b'}, trips: selected, remembered: 'b'})
})

test('the selection of a replaced map is not remembered', () => {
  store.dispatch(setAppInstanceId('next'))
  select({vehicleId: 'b'})
  selectOnMap(store, {vehicleId: 'c'}, 'tree')
  expect(shown()).toEqual({map: {vehicleId: 'c'}, remembered: 'b'})
})
