import {render} from '@testing-library/react'
import {delay} from 'es-toolkit'
import {act, useEffect} from 'react'
import {makeMutable} from 'react-native-reanimated'
import {Provider} from 'react-redux'

import type {Coordinate, MapHandle} from '@/components/Map/map.types'
import {SheetHostContext} from '@/components/Sheet/sheetHost'
import {location} from '@/platform/location/location'
import {createStoreWithTasks} from '@/state/createStoreWithTasks'
import {type Action} from '@/state/requests/actions'
import {fetchTripAndSummary} from '@/state/trips/actions'
import {fetchVehicle, setSortedVehicleIds} from '@/state/vehicles/actions'

import {answered} from '../../../../test/answered'
import type {CurrentVehicle} from '../cards/currentVehicle'
import {type MapCamera, useMapCamera} from '../map/VehiclesMapViewContext'
import {VehiclesMapViewProvider} from '../map/VehiclesMapViewProvider'
import {type CameraEvent, type CameraTarget, FOLLOWS_VEHICLE, FREE} from './nextCamera'
import {useMapReports} from './useMapReports'
import {useShowPhone} from './useShowPhone'

const mockCurrent = makeMutable<CurrentVehicle | null>(null)
jest.mock('../cards/VehicleSwitcherCardsContext', () => ({
  useVehicleSwitcherCardsContext: () => ({animatedCurrentVehicle: mockCurrent, columnWidth: 0}),
}))
const mockSelection = {vehicleId: 'a', tripId: 't'}
jest.mock('../selection', () => ({
  useMapVehicleId: () => mockSelection.vehicleId,
  useMapTripId: () => mockSelection.tripId,
}))
jest.mock('@/platform/location/locationServices', () => ({
  checkOperatingSystemAndAppLocationServicesState: async () => true,
  getDeviceCoordinates: () =>
    jest.requireMock('@/platform/location/location').location.readPosition(),
}))
jest.mock('@/platform/location/location', () => ({location: {readPosition: jest.fn()}}))

const mover = {animateCamera: jest.fn(), fitToCoordinates: jest.fn()}
let camera: MapCamera
let showPhone: () => Promise<void>

function Map() {
  const context = useMapCamera()
  const show = useShowPhone()
  useMapReports()
  useEffect(() => {
    camera = context
    showPhone = show
    context.getMapViewRef().current = mover as Partial<MapHandle> as MapHandle
  })
  return null
}

const sheets: {current: readonly string[]} = {current: []}
const stack = {
  animatedStack: makeMutable<readonly string[]>([]),
  animatedLastTransitionedSnapPosition: makeMutable(0),
  setAnimatedStack(names: readonly string[]) {
    sheets.current = names
  },
  getAnimatedStackRef: () => sheets,
}

const {store} = createStoreWithTasks(function* () {})
const answer = (action: Action, data: object) =>
  act(async () => void store.dispatch(answered(action, data)))

let minutes = 0
const now = () => new Date(Date.UTC(2024, 2, 5, 14, ++minutes)).toISOString()
const report = (vehicleId: string, lat: number, lon: number) =>
  answer(fetchVehicle({vehicleId}), {
    _id: vehicleId,
    stats: {
      lastUpdated: now(),
      location: {value: {lat, lon}},
      deviceInformation: {realTimeDataIntervalMs: 5000},
    },
  })
const drive = (inProgress: boolean, ...bounds: Coordinate[]) =>
  answer(fetchTripAndSummary({vehicleId: 'a'}), {
    id: 't',
    vehicleId: 'a',
    inProgress,
    lastUpdated: now(),
    summary: {bounds},
  })

const shown = () => mover.fitToCoordinates.mock.calls.map(([coordinates]) => coordinates)
const place = (latitude: number, longitude: number) => ({latitude, longitude})

const state = () => camera.animatedCamera.get()
/** The map is told in a moment of its own. */
const follow = (target: CameraTarget) => act(async () => camera.follow(target))
const drag = () => act(async () => camera.report({name: 'mapDragged'}))

beforeEach(async () => {
  jest.clearAllMocks()
  store.dispatch(setSortedVehicleIds(['a', 'b', 'c']))
  await report('a', 41, -87)
  await report('b', 42, -88)
  await report('c', 0, 0)
  const latest = place(41.5, -87)
  const vehicle = {id: 'a', isRunning: true, realTimeDataIntervalMs: 5000, secondLast: null}
  mockCurrent.set({...vehicle, latest})
  render(
    <Provider store={store}>
      <SheetHostContext value={{componentId: 'VehiclesScreen', stack}}>
        <VehiclesMapViewProvider>
          <Map />
        </VehiclesMapViewProvider>
      </SheetHostContext>
    </Provider>,
  )
})

test('all vehicles stay in view while the camera follows them', async () => {
  await report('b', 43, -88)
  expect(shown()).toEqual([])

  await follow('vehicles')
  await report('a', 41.5, -87.5)
  await report('c', 42, -87.8)
  expect(shown()).toEqual([
    [place(41, -88), place(43, -87)],
    [place(41.5, -88), place(43, -87.5)],
  ])

  await drag()
  await report('b', 45, -88)
  expect(shown()).toHaveLength(2)
})

test('a trip in progress is followed with the vehicle, and shown once more when it ends', async () => {
  const latest = place(41.5, -87)
  await drive(true, place(1, 1))
  expect(shown()).toEqual([])
  await follow('trip')
  await drive(true, place(2, 2))
  await drag()
  await drive(true, place(3, 3))
  await drive(false, place(4, 4))
  expect(shown()).toEqual([[place(1, 1), latest], [place(2, 2), latest], [place(4, 4)]])
  expect(state()).toEqual({state: 'following', target: 'trip'})
})

const rested: CameraEvent = {
  name: 'sheetRested',
  hasArrived: true,
  hasNewShape: false,
  hasNewWindow: false,
  isVehicleLocated: true,
  paddingDelay: 50,
}
test('a map is aimed once it has applied its padding, and not away from what the user has chosen meanwhile', async () => {
  const aim = () =>
    act(async () => {
      camera.report({name: 'sheetOpened', target: 'vehicle'})
      camera.report(rested)
      camera.report(rested)
    })
  const pass = () => act(() => delay(100))
  await aim()
  expect(mover.animateCamera).not.toHaveBeenCalled()
  await pass()
  expect(mover.animateCamera).toHaveBeenCalledTimes(1)

  await aim()
  await follow('vehicles')
  await pass()
  expect(mover.animateCamera).toHaveBeenCalledTimes(1)
})

const phone = {...place(41.1, -87.1), accuracy: 5}

test('a phone that cannot tell where it is changes nothing', async () => {
  jest.mocked(location.readPosition).mockRejectedValueOnce(new Error('no fix'))
  await expect(showPhone()).rejects.toThrow('no fix')
  expect([state(), camera.animatedShowDeviceLocation.get()]).toEqual([FOLLOWS_VEHICLE, false])
  expect(camera.animatedIsPhoneAwaited.get()).toBe(false)

  const zooms: number[] = []
  const readZoom = () => zooms.push(camera.animatedMaxZoomLevel.get())
  mover.fitToCoordinates.mockImplementationOnce(readZoom)
  jest.mocked(location.readPosition).mockResolvedValueOnce(phone)
  await showPhone()
  expect([state(), camera.animatedShowDeviceLocation.get()]).toEqual([FREE, true])
  expect(shown()).toEqual([[place(41.1, -87.1), place(41.5, -87)]])
  // The zoom is limited only until the camera has moved.
  expect([...zooms, camera.animatedMaxZoomLevel.get()]).toEqual([16, 20])
})

test.each([
  ['what another button shows', () => void camera.wish(), false],
  ['his trips', () => stack.setAnimatedStack(['VehicleSwitcherCards', 'Trips']), false],
  ['another part of the map', () => camera.report({name: 'mapDragged'}), true],
  [
    'nothing, while the map goes to its vehicle by itself',
    () => {
      camera.report({name: 'sheetOpened', target: 'vehicle'})
      camera.follow('vehicle')
    },
    true,
  ],
  ['another trip', () => camera.report({name: 'sheetOpened', target: 'trip'}), false],
])('a phone is slow to find itself, and the user turns to %s', async (_, turn, isShown) => {
  jest.mocked(location.readPosition).mockImplementationOnce(async () => {
    expect(camera.animatedIsPhoneAwaited.get()).toBe(true)
    turn()
    return phone
  })
  await showPhone()
  expect([camera.animatedShowDeviceLocation.get(), shown().length]).toEqual([
    isShown,
    isShown ? 1 : 0,
  ])
})
