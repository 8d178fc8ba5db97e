import {act, render, screen} from '@testing-library/react'
import axios from 'axios'

import {showAlert} from '@/platform/dialogs/dialogs'
import {ping} from '@/state/apiHealth/actions'
import {setAppInstanceId, setProps, updateProps} from '@/state/globalNavigationProps/actions'
import type {BatchRequestItem} from '@/state/requests/actions'
import {getStore} from '@/state/store'
import {dissociate, fetchMonths} from '@/state/tripMonths/actions'

import {NavigationSurroundings} from '../../../../test/NavigationSurroundings'
import {startSignedIn} from '../../../../test/startSignedIn'
import {useLoadTrip} from './useLoadTrip'

jest.mock('@/platform/dialogs/dialogs', () => ({showAlert: jest.fn()}))

const APP = 'test'
const SHEET = 'TripsBottomSheet'
const isOnTop = {get: () => true}
const ofTimeline = {name: SHEET, isOnTop} as const
const ofDetails = {name: 'TripBottomSheet', isOnTop} as const

const Loader = ({sheet}: {sheet: Parameters<typeof useLoadTrip>[0]}) => useLoadTrip(sheet).failure

let application: Awaited<ReturnType<typeof startSignedIn>>
beforeAll(async () => {
  application = await startSignedIn()
  application.dispatch(setAppInstanceId(APP))
})
afterAll(() => application.simulator.close())

const late = {delay: 300, times: 1}

/** Makes requests for the trips of a vehicle fail, and opens its sheet. */
async function openInTrouble(vehicleId: string, trouble: object, sheet?: typeof ofDetails) {
  const path = `/vehicles/${vehicleId}/triplegs/summary`
  await application.control('rule', {path, ...trouble})
  await open(vehicleId, undefined, sheet)
}

async function open(
  vehicleId: string,
  time?: string,
  sheet: typeof ofTimeline | typeof ofDetails = ofTimeline,
) {
  const {dispatch, until} = application
  dispatch(setProps(APP, 'VehiclesScreen', {vehicleId}))
  dispatch(setProps(APP, SHEET, {vehicleId, time}))
  render(
    <NavigationSurroundings store={getStore()} appInstanceId={APP} componentId={SHEET}>
      <Loader sheet={sheet} />
    </NavigationSurroundings>,
  )
  await act(() => until(({trips}) => trips.loading.length > 0))
}

const select = (props: Record<string, unknown>) =>
  act(() => {
    application.dispatch(updateProps(APP, 'VehiclesScreen', props))
    application.dispatch(updateProps(APP, SHEET, props))
  })

/** Waits for all answers, and returns the selected trip. */
async function settle() {
  const isIdle = () => {
    const {trips, vehicles} = application.state()
    return trips.loading.length === 0 && vehicles.loading.length === 0
  }
  let quiet = 0
  while (quiet < 5) {
    await act(() => new Promise(resolve => setTimeout(resolve, 20)))
    quiet = isIdle() ? quiet + 1 : 0
  }
  const props = application.state().globalNavigationProps.data?.[APP]
  expect(props?.VehiclesScreen?.tripId).toBe(props?.[SHEET]?.tripId)
  return props?.[SHEET]?.tripId
}

const tripsOf = (vehicleId: string) =>
  [...application.simulator.service.data.trips.values()]
    .filter(trip => trip.vehicleId === vehicleId)
    .map(({_id}) => _id)

test('a trip that a link leads to comes without its vehicle, unless it is still going on', async () => {
  const {control, simulator, vehicleId} = application
  const ofVehicle = tripsOf(vehicleId)
  const [old, current] = [ofVehicle[3]!, ofVehicle.at(-1)!]
  const timeOf = (id: string) => simulator.service.data.trips.get(id)!.points[0].timestamp
  await control('rule', {path: `/vehicles/${vehicleId}`, status: 500})
  await open(vehicleId, timeOf(old))
  expect(await settle()).toBe(old)
  expect(showAlert).not.toHaveBeenCalled()

  await application.dropRules()
  select({tripId: null, time: timeOf(current)})
  expect(await settle()).toBe(current)
  const {data: calls} = await axios.get<{path: string; body: unknown}[]>(
    `${simulator.address}/sim/journal`,
  )
  const [summary] = calls.findLast(({path}) => path === '/batch')!.body as BatchRequestItem[]
  expect(summary!.query).toMatchObject({_id: current, filterEndDate: expect.any(String)})
})

test('a trip that is selected while the latest one is loading is loaded, and alone', async () => {
  const {vehicleId, state} = application
  await openInTrouble(vehicleId, late)
  const tripId = tripsOf(vehicleId)[3]!
  select({tripId})
  expect(await settle()).toBe(tripId)
  const drawn = Object.values(state().trips.data?.[vehicleId] ?? {}).filter(trip => trip.summary)
  expect(drawn.map(({id}) => id)).toEqual([tripId])
})

test('a trip that comes after the user has gone on to another vehicle is not selected', async () => {
  const [vehicleId, other] = application.state().vehicles.sortedVehicleIds!
  await openInTrouble(vehicleId!, late)
  act(() => {
    application.dispatch(setProps(APP, 'VehiclesScreen', {vehicleId: other}))
    application.dispatch(setProps(APP, SHEET, {vehicleId: other}))
  })
  expect(tripsOf(other!)).toContain(await settle())
})

test('after the user has closed the trip, only a first trip is selected automatically', async () => {
  await openInTrouble(application.vehicleId, late)
  const away = {tripId: null, isUnselectedTripMode: true}
  select(away)
  expect(await settle()).toBeNull()

  const {simulator, send} = application
  const vehicleId = [...simulator.service.data.vehicles.keys()].find(id => !tripsOf(id).length)!
  await send(fetchMonths({vehicleId}))
  select({vehicleId, ...away})
  expect(await settle()).toBeNull()

  await axios.post(`${simulator.address}/sim/trip`, {vehicleId, points: 20})
  await act(() => send(fetchMonths({vehicleId})))
  expect(tripsOf(vehicleId)).toEqual([await settle()])
  expect(showAlert).not.toHaveBeenCalled()
})

test('a trip that could not be loaded is tried again when the months come after all', async () => {
  const {dispatch, vehicleId, send} = application
  dispatch(dissociate({vehicleId}))
  await openInTrouble(vehicleId, {status: 500, times: 2})
  expect(await settle()).toBeUndefined()
  await act(() => send(fetchMonths({vehicleId})))
  expect(tripsOf(vehicleId)).toContain(await settle())
  expect(showAlert).not.toHaveBeenCalled()
})

test('the details of a trip say that it could not be loaded, also when the list below has not come either', async () => {
  const {dispatch, vehicleId} = application
  dispatch(dissociate({vehicleId}))
  await openInTrouble(vehicleId, {status: 500}, ofDetails)
  expect(await settle()).toBeUndefined()
  screen.getByText('notLoaded')
  jest.mocked(showAlert).mockClear()
  await application.dropRules()
})

test('a trip that cannot be loaded shows one alert, and is fetched again when the service can be reached', async () => {
  const {vehicleId, send} = application
  await send(fetchMonths({vehicleId}))
  await openInTrouble(vehicleId, {status: 500})
  expect(await settle()).toBeUndefined()
  await act(() => send(ping()))
  expect(await settle()).toBeUndefined()
  expect(jest.mocked(showAlert).mock.calls).toEqual([['Oops', 'We were unable to load your trip.']])
  screen.getByText('notLoaded')

  await application.dropRules()
  await act(() => send(ping()))
  expect(tripsOf(vehicleId)).toContain(await settle())
  expect(screen.queryByText('notLoaded')).toBeNull()
})

test('whoever follows a notification to a deleted trip is told, and not that he may try again', async () => {
  const {send, vehicleId} = application
  jest.mocked(showAlert).mockClear()
  await send(fetchMonths({vehicleId}))
  await open(vehicleId, new Date(0).toISOString())
  expect(await settle()).toBeUndefined()
  expect(jest.mocked(showAlert).mock.calls).toEqual([['Oops', 'This trip no longer exists.']])
})
