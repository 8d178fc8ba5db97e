/*
 * Checks what the sheets of the live map do when a vehicle is selected elsewhere or the cards stop
 * at another one. The sheets and their providers are mounted with empty contents, and a mock takes
 * the place of the strip. Each test opens sheets through `present`, calls the published
 * transitions or `settle`, and then compares the props in the store and the stack of open sheets.
 * Sheets are reached by name through the registries, as code outside the screen has no access to
 * their contexts.
 */
import {act, render, waitFor} from '@testing-library/react'

import {withBottomSheetStack} from '@/app/wrappers/withBottomSheetStack'
import {BottomSheetModal} from '@/components/Sheet/BottomSheetModal'
import {BottomSheetContextRegistry} from '@/components/Sheet/bottomSheetContextRegistry'
import {BottomSheetStackRegistry} from '@/components/Sheet/bottomSheetStack'
import {
  resetBottomSheetsToVehicleForNewlySelectedVehicle,
  transitionBottomSheetToSamePointForNewlySelectedVehicle,
} from '@/navigation/vehicleSwitcher/newlySelectedVehicle'
import {createStoreWithTasks} from '@/state/createStoreWithTasks'
import {setAppInstanceId, setProps} from '@/state/globalNavigationProps/actions'
import {selectProps} from '@/state/globalNavigationProps/selectors'
import {setSortedVehicleIds} from '@/state/vehicles/actions'

import {NavigationSurroundings} from '../../../../test/NavigationSurroundings'
import {CardsSheetProvider, useVehicleSwitcherCardsBottomSheetContext} from '../cards/cardsSheet'
import {useOnVehicleSwitch} from '../cards/useOnVehicleSwitch'
import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {VehicleSwitcherCardsProvider} from '../cards/VehicleSwitcherCardsProvider'
import {
  TripDetailsSheetProvider,
  TripTimelineSheetProvider,
  useTripDetailsSheet,
  useTripTimelineSheet,
} from '../trips/tripSheets'
import {SheetTransitions} from './SheetTransitions'
import {SingleVehicleSheetProvider} from './singleVehicleSheet'

const APP = 'test'
/**
 * These names have to be those under which the screen and its sheets register. A lookup by another
 * name finds no sheet, and `present` would skip it without an error.
 */
const SCREEN = 'VehiclesScreen'
const CARDS = 'VehicleSwitcherCardsBottomSheet'
const TRIPS = 'TripsBottomSheet'
const TRIP = 'TripBottomSheet'

const scrollToIndex = jest.fn()
let settle: (index: number) => void
/**
 * Runs below the providers to get what only hooks can give, and hands `settle` out to the tests.
 */
function Sheets() {
  settle = useOnVehicleSwitch()
  const {strip} = useVehicleSwitcherCardsContext()
  Object.assign(strip, {current: {scrollToIndex}})
  const sheets = [
    useVehicleSwitcherCardsBottomSheetContext(),
    useTripTimelineSheet(),
    useTripDetailsSheet(),
  ]
  return sheets.map(sheet => (
    <BottomSheetModal key={sheet.name} sheet={sheet}>
      {null}
    </BottomSheetModal>
  ))
}

/**
 * The providers enclose both Sheets and SheetTransitions, since the hooks of either read these
 * contexts. One snap point for each sheet is enough, as the tests check which sheets are open and
 * not how high.
 */
const Screen = withBottomSheetStack(() => (
  <VehicleSwitcherCardsProvider>
    <CardsSheetProvider snapPoints={[100]}>
      <TripTimelineSheetProvider snapPoints={[200]}>
        <TripDetailsSheetProvider snapPoints={[300]}>
          <SingleVehicleSheetProvider snapPoints={[100]}>
            <Sheets />
            <SheetTransitions />
          </SingleVehicleSheetProvider>
        </TripDetailsSheetProvider>
      </TripTimelineSheetProvider>
    </CardsSheetProvider>
  </VehicleSwitcherCardsProvider>
))

/**
 * Shared by all tests, so a selection outlives its test until `present` overwrites it.
 */
const {store} = createStoreWithTasks(function* () {})
const propsOf = (id: string) => selectProps(store.getState(), APP, id)
const openSheets = () => BottomSheetStackRegistry.get(SCREEN)?.getAnimatedStackRef().current

/** Selects a trip of the first vehicle, and opens these sheets over each other. */
async function present(...names: string[]) {
  store.dispatch(setAppInstanceId(APP))
  // The screen and the trips sheet have props of their own. Both start with the same trip, so a
  // test can tell which of them a switch has changed.
  for (const id of [SCREEN, TRIPS] as const) {
    store.dispatch(setProps(APP, id, {vehicleId: 'V1', tripId: 'T1'}))
  }
  render(
    <NavigationSurroundings store={store} appInstanceId={APP} componentId={SCREEN}>
      <Screen />
    </NavigationSurroundings>,
  )
  act(() => {
    // The sheets open in the order given, so the last name ends up on top.
    for (const name of names) {
      BottomSheetContextRegistry.get(name)?.present()
    }
  })
  await waitFor(() => {
    const sheet = BottomSheetContextRegistry.get(names.at(-1)!)
    expect(sheet?.hasPresented.get()).toBe(true)
  })
  // Drops scrolls from mounting and opening, so that the tests see only those they cause.
  scrollToIndex.mockClear()
}

test('trips stay open, and show the vehicle that is selected elsewhere', async () => {
  await present(CARDS, TRIPS)
  // This vehicle is selected already, so its trip is kept, but the strip still scrolls to the
  // given index.
  act(() => transitionBottomSheetToSamePointForNewlySelectedVehicle({vehicleId: 'V1', index: 2}))
  expect(propsOf(TRIPS)).toEqual({vehicleId: 'V1', tripId: 'T1'})

  act(() => transitionBottomSheetToSamePointForNewlySelectedVehicle({vehicleId: 'V2', index: 0}))
  // A trip belongs to one vehicle, so it goes with the old one. `toEqual` treats an undefined
  // `tripId` like a missing one.
  expect(propsOf(SCREEN)).toEqual({vehicleId: 'V2'})
  expect(propsOf(TRIPS)).toEqual({vehicleId: 'V2'})
  expect(openSheets()).toEqual([CARDS, TRIPS])
  // The second argument is false because the trips lie over the cards.
  expect(scrollToIndex.mock.calls).toEqual([
    [2, false],
    [0, false],
  ])
})

test('trips that were opened while the cards were moving are those of the card at which they stop', async () => {
  // `settle` gets an index into these ids: 0 is V1 and 1 is V2.
  store.dispatch(setSortedVehicleIds(['V1', 'V2']))
  await present(CARDS, TRIPS)
  act(() => settle(0))
  expect(propsOf(TRIPS)).toEqual({vehicleId: 'V1', tripId: 'T1'})
  act(() => settle(1))
  expect([propsOf(SCREEN), propsOf(TRIPS)]).toEqual([{vehicleId: 'V2'}, {vehicleId: 'V2'}])

  // A sheet that closes keeps what it shows.
  const trips = BottomSheetContextRegistry.get(TRIPS)!
  // Both calls share one `act`, so the cards stop while the trips are still closing. The screen
  // changes to V1, but the trips keep V2 to the end.
  act(() => {
    trips.dismiss()
    settle(0)
  })
  expect([propsOf(SCREEN), propsOf(TRIPS)]).toEqual([{vehicleId: 'V1'}, {vehicleId: 'V2'}])
  await waitFor(() => expect(trips.hasPresented.get()).toBe(false))
})

test('a trip gives way to the cards with the vehicle that is selected elsewhere', async () => {
  await present(CARDS, TRIPS, TRIP)
  // The second request comes before the first one is finished, and the later vehicle wins. The
  // trips are not on top at that moment, so the second call becomes a reset too and replaces V3
  // with V2.
  act(() => {
    resetBottomSheetsToVehicleForNewlySelectedVehicle({vehicleId: 'V3', index: 2})
    transitionBottomSheetToSamePointForNewlySelectedVehicle({vehicleId: 'V2', index: 1})
  })
  // The stack is empty at first, because the cards return only after every sheet has closed.
  expect(openSheets()).toEqual([])
  await waitFor(() => expect(openSheets()).toEqual([CARDS]))
  expect(propsOf(SCREEN)).toEqual({vehicleId: 'V2'})
})
