/*
 * Runs `useCameraCommands` in an empty component, with a real store and real shared values but a
 * mocked map and a mocked phone position. The tests act through `commands`, the store or the
 * shared values, then compare the coordinates that the map was asked to fit and the state of the
 * camera. The store and the shared values live as long as the module, so a test starts with what
 * earlier ones left, except for what `beforeEach` sets again.
 */
import {render} from '@testing-library/react'
import {act} from 'react'
import {makeMutable} from 'react-native-reanimated'
import {Provider} from 'react-redux'

import type {Coordinate, MapHandle} from '@/components/Map/map.types'
import {BottomSheetStackContext} from '@/components/Sheet/bottomSheetStack'
import {location} from '@/platform/location/location'
import {createStoreWithTasks} from '@/state/createStoreWithTasks'
import {type Action} from '@/state/requests/actions'
import {fetchTripAndSummary} from '@/state/trips/actions'
import {fetchVehicle, setSortedVehicleIds} from '@/state/vehicles/actions'

import {answered} from '../../../../test/answered'
import type {CurrentVehicle} from '../cards/currentVehicle'
import type {CameraCommands} from '../map/VehiclesMapViewContext'
import {DEFAULT_VEHICLE_CAMERA} from './cameraSettings'
import {type CameraState, FREE} from './cameraState'
import {createWishes} from './createWishes'
import {useCameraCommands} from './useCameraCommands'

/**
 * Jest hoists the mock factories above this line and lets them use outer variables only if their
 * names start with "mock". The value is read when the hook runs, by which time it exists.
 */
const mockCurrent = makeMutable<CurrentVehicle | null>(null)
jest.mock('../cards/VehicleSwitcherCardsContext', () => ({
  useVehicleSwitcherCardsContext: () => ({animatedCurrentVehicle: mockCurrent}),
}))
const mockSelection = {vehicleId: 'a', tripId: 't'}
jest.mock('../selection', () => ({
  useMapVehicleId: () => mockSelection.vehicleId,
  useMapTripId: () => mockSelection.tripId,
}))
jest.mock('@/platform/location/locationServices', () => ({
  checkOperatingSystemAndAppLocationServicesState: async () => true,
  // Looked up at call time, so that the tests steer the position through the one mocked
  // `readPosition`.
  getDeviceCoordinates: () =>
    jest.requireMock('@/platform/location/location').location.readPosition(),
}))
jest.mock('@/platform/location/location', () => ({location: {readPosition: jest.fn()}}))

const mover = {animateCamera: jest.fn(), fitToCoordinates: jest.fn()}
const map = {current: mover as Partial<MapHandle> as MapHandle}
const followsVehicle: CameraState = {state: 'following', target: 'vehicle'}
const followsVehicles: CameraState = {state: 'following', target: 'vehicles'}
const camera = makeMutable<CameraState>(followsVehicle)
const maxZoom = makeMutable(20)
const showsDevice = makeMutable(false)
const awaitsDevice = makeMutable(false)
/**
 * Not reset between tests: the first one leaves the latitude at 41.5, and the test of the phone
 * expects the marker there.
 */
const marker = {latitude: makeMutable(41), longitude: makeMutable(-87)}
const wish = createWishes()
const commands: {current: CameraCommands | null} = {current: null}

function Map() {
  useCameraCommands(commands, {
    animatedActiveMarkerCoordinateLatitude: marker.latitude,
    animatedActiveMarkerCoordinateLongitude: marker.longitude,
    animatedIsPhoneAwaited: awaitsDevice,
    animatedCamera: camera,
    animatedMaxZoomLevel: maxZoom,
    animatedShowDeviceLocation: showsDevice,
    getMapViewRef: () => map,
    wish,
  })
  return null
}

const sheets: {current: readonly string[]} = {current: []}
const stack = {
  animatedStack: makeMutable<readonly string[]>([]),
  animatedLastTransitionedSnapPosition: makeMutable(0),
  // Puts a new array in place, because `showPhone` compares the stack by identity to see whether
  // another sheet has opened.
  setAnimatedStack(names: readonly string[]) {
    sheets.current = names
  },
  getAnimatedStackRef: () => sheets,
}

/**
 * The store's task does nothing, so data arrives only when a test dispatches an answer.
 */
const {store} = createStoreWithTasks(function* () {})
const answer = (action: Action, data: object) => act(() => store.dispatch(answered(action, data)))

let minutes = 0
/**
 * Counts up before use, so the first report is from 14:01 and the next from 14:02. No report looks
 * older than one already stored.
 */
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

/**
 * Counts fitted views only. Following the vehicle uses `animateCamera` and does not appear here.
 */
const shown = () => mover.fitToCoordinates.mock.calls.map(([coordinates]) => coordinates)
const place = (latitude: number, longitude: number) => ({latitude, longitude})

beforeEach(() => {
  jest.clearAllMocks()
  store.dispatch(setSortedVehicleIds(['a', 'b', 'c']))
  // Reported before rendering, so the hook does not take these positions for movements.
  report('a', 41, -87)
  report('b', 42, -88)
  // 0, 0 counts as an unknown position. The corners expected below leave this vehicle out until it
  // reports a real one.
  report('c', 0, 0)
  camera.set(followsVehicle)
  render(
    <Provider store={store}>
      <BottomSheetStackContext value={stack}>
        <Map />
      </BottomSheetStackContext>
    </Provider>,
  )
})

test('the vehicle is shown where its marker is drawn, unless nobody knows where', () => {
  camera.set(FREE)
  // A latitude of 0 makes the position unknown, so `follow` returns before it changes the state or
  // moves the map.
  marker.latitude.set(0)
  commands.current?.follow('vehicle')
  expect(camera.get()).toEqual(FREE)

  marker.latitude.set(41.5)
  commands.current?.follow('vehicle')
  expect(camera.get()).toEqual(followsVehicle)
  const center = place(41.5, -87)
  expect(mover.animateCamera).toHaveBeenCalledWith({...DEFAULT_VEHICLE_CAMERA, center})
})

test('all vehicles stay in view while the camera follows them', () => {
  // Widens the area of all vehicles, but the camera follows a single one, so nothing is fitted.
  report('b', 43, -88)
  expect(shown()).toEqual([])

  commands.current?.follow('vehicles')
  // With b at 43, -88 this changes the corners to 41.5, -88 and 43, -87.5, hence a second fit. The
  // next report, 42, -87.8, lies inside them and causes none.
  report('a', 41.5, -87.5)
  report('c', 42, -87.8)
  expect(shown()).toEqual([
    [place(41, -88), place(43, -87)],
    [place(41.5, -88), place(43, -87.5)],
  ])

  camera.set(FREE)
  // Would stretch the area to 45, but a free camera has no target, so the count stays at two.
  report('b', 45, -88)
  expect(shown()).toHaveLength(2)
})

test('a trip in progress is followed with the vehicle, and shown once more when it ends', () => {
  const latest = place(41.2, -87.2)
  // The `latest` position joins the bounds of a trip in progress, because `report` has stored an
  // interval of 5000 ms for vehicle a.
  mockCurrent.set({
    id: 'a',
    isRunning: true,
    realTimeDataIntervalMs: 5000,
    latest,
    secondLast: null,
  })
  drive(true, place(1, 1))
  expect(shown()).toEqual([])
  commands.current?.follow('trip')
  drive(true, place(2, 2))
  // Once freed, the camera ignores the bounds at 3, 3. The end of the trip is shown even so, and
  // makes the camera follow the trip again. `latest` is then left out, because the trip is no
  // longer in progress.
  camera.set(FREE)
  drive(true, place(3, 3))
  drive(false, place(4, 4))
  expect(shown()).toEqual([[place(1, 1), latest], [place(2, 2), latest], [place(4, 4)]])
  expect(camera.get()).toEqual({state: 'following', target: 'trip'})
})

const phone = {...place(41.1, -87.1), accuracy: 5}

test('a phone that cannot tell where it is changes nothing', async () => {
  jest.mocked(location.readPosition).mockRejectedValueOnce(new Error('no fix'))
  // The error reaches the caller. Before that the phone stops being awaited, while the camera and
  // the device marker stay as they were.
  await expect(commands.current?.showPhone()).rejects.toThrow('no fix')
  expect([camera.get(), showsDevice.get()]).toEqual([followsVehicle, false])
  expect(awaitsDevice.get()).toBe(false)

  const zooms: number[] = []
  // Notes the zoom limit at the moment of the fit. It must be 16 by then and back at 20 when
  // `showPhone` resolves, which is after both of its delays.
  mover.fitToCoordinates.mockImplementationOnce(() => zooms.push(maxZoom.get()))
  jest.mocked(location.readPosition).mockResolvedValueOnce(phone)
  await commands.current?.showPhone()
  expect([camera.get(), showsDevice.get()]).toEqual([FREE, true])
  expect(shown()).toEqual([[place(41.1, -87.1), place(41.5, -87)]])
  // The zoom is limited only until the camera has moved.
  expect([...zooms, maxZoom.get()]).toEqual([16, 20])
})

// Each row gives what the user does while the phone is awaited, and whether its position is still
// shown afterwards.
test.each([
  ['what another button shows', () => void wish(), false],
  ['all vehicles', () => camera.set(followsVehicles), false],
  ['his trips', () => stack.setAnimatedStack(['VehicleSwitcherCards', 'Trips']), false],
  ['another part of the map', () => camera.set(FREE), true],
  [
    'nothing, while the map goes to its vehicle by itself',
    () => {
      // The target was 'vehicle' before and still is, so this does not count as a choice of
      // something else.
      camera.set({state: 'waiting', target: 'vehicle'})
      commands.current?.follow('vehicle')
    },
    true,
  ],
])('a phone is slow to find itself, and the user turns to %s', async (_, turn, isShown) => {
  // Set back because an earlier test leaves it true, which would hide that a row shows nothing.
  showsDevice.set(false)
  jest.mocked(location.readPosition).mockImplementationOnce(async () => {
    expect(awaitsDevice.get()).toBe(true)
    // Runs after `showPhone` has noted its wish, the target and the sheets, but before it compares
    // them.
    turn()
    return phone
  })
  await commands.current?.showPhone()
  expect([showsDevice.get(), shown().length]).toEqual([isShown, isShown ? 1 : 0])
})
