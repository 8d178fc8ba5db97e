import {delay, isEqual} from 'es-toolkit'
import {type Ref, useImperativeHandle, useRef} from 'react'
import {useStore} from 'react-redux'

import {boundingCorners, isKnownPosition} from '@/components/Map/boundingCorners'
import type {Coordinate} from '@/components/Map/map.types'
import {useBottomSheetStack} from '@/components/Sheet/bottomSheetStack'
import {
  checkOperatingSystemAndAppLocationServicesState,
  getDeviceCoordinates,
} from '@/platform/location/locationServices'
import type {RootState} from '@/state/rootReducer'
import {selectTripByVehicleIdAndTripId} from '@/state/trips/selectors'
import {useEveryChange} from '@/state/useEveryChange'
import {getSortedVehiclesList, getVehicleByVehicleId} from '@/state/vehicles/selectors'
import {REALTIME_OBD_UPDATE_INTERVAL_MS_5_SECOND_CONFIGURATION} from '@/state/vehicles/vehicle'

import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import type {CameraCommands, MapCamera} from '../map/VehiclesMapViewContext'
import {PIN_RISE, PIN_WIDTH} from '../markers/markerLayout'
import {useMapTripId, useMapVehicleId} from '../selection'
import {
  DEFAULT_MAX_ZOOM,
  DEFAULT_VEHICLE_CAMERA,
  DEVICE_LOCATION_MAX_ZOOM,
  TRIP_EDGE_PADDING,
} from './cameraSettings'
import {FREE} from './cameraState'

/** Room for the buttons at the sides, for markers at the edges, and for the pin that rises over the selected
 * vehicle. */
const EDGE_PADDING = {top: PIN_RISE + PIN_WIDTH / 2 + 5, left: 91, bottom: 30, right: 91}
/** The marker of the phone's position has a button for directions below it. */
const DEVICE_EDGE_PADDING = {...EDGE_PADDING, bottom: 65}

// In milliseconds.
/** Maps take a while to apply a new zoom limit, and the padding of what they follow. */
const CHANGE_DELAY = 150
/** By then the camera has stopped. */
const CAMERA_DURATION = 600

async function findPhone() {
  // This has explained the problem to the user. A position that the phone still knows is good enough.
  await checkOperatingSystemAndAppLocationServicesState()
  return getDeviceCoordinates()
}

/** Moves the map's camera. Repeats the movement when what it shows has moved. */
export function useCameraCommands(
  ref: Ref<CameraCommands>,
  {
    animatedActiveMarkerCoordinateLatitude,
    animatedActiveMarkerCoordinateLongitude,
    animatedCamera,
    animatedIsPhoneAwaited,
    animatedMaxZoomLevel,
    animatedShowDeviceLocation,
    getMapViewRef,
    wish,
  }: Pick<
    MapCamera,
    | 'animatedActiveMarkerCoordinateLatitude'
    | 'animatedActiveMarkerCoordinateLongitude'
    | 'animatedCamera'
    | 'animatedIsPhoneAwaited'
    | 'animatedMaxZoomLevel'
    | 'animatedShowDeviceLocation'
    | 'getMapViewRef'
    | 'wish'
  >,
) {
  const store = useStore<RootState>()
  const {animatedCurrentVehicle} = useVehicleSwitcherCardsContext()
  const vehicleId = useMapVehicleId()
  const tripId = useMapTripId()
  const selectTrip = (state: RootState) =>
    selectTripByVehicleIdAndTripId(state, {vehicleId, tripId})

  const activeMarkerCoordinate = (): Coordinate => ({
    latitude: animatedActiveMarkerCoordinateLatitude.get(),
    longitude: animatedActiveMarkerCoordinateLongitude.get(),
  })
  const followVehicle = () => {
    const center = activeMarkerCoordinate()
    if (!isKnownPosition(center)) return
    animatedCamera.set({state: 'following', target: 'vehicle'})
    getMapViewRef().current?.animateCamera({...DEFAULT_VEHICLE_CAMERA, center})
  }

  const shownCorners = useRef<readonly Coordinate[]>([])
  const findCorners = () =>
    boundingCorners(getSortedVehiclesList(store.getState()).map(({coordinate}) => coordinate))
  const followVehicles = (corners = findCorners()) => {
    if (corners.length === 0) return
    shownCorners.current = corners
    animatedCamera.set({state: 'following', target: 'vehicles'})
    getMapViewRef().current?.fitToCoordinates(corners, {edgePadding: EDGE_PADDING})
  }

  const followTrip = () => {
    const trip = selectTrip(store.getState())
    const bounds = trip?.summary?.bounds ?? []
    if (!trip || bounds.length === 0) return
    animatedCamera.set({state: 'following', target: 'trip'})
    const latest = trip.inProgress && reportsEvery5Seconds() && animatedCurrentVehicle.get()?.latest
    getMapViewRef().current?.fitToCoordinates(latest ? [...bounds, latest] : bounds, {
      edgePadding: TRIP_EDGE_PADDING,
    })
  }
  const reportsEvery5Seconds = () =>
    getVehicleByVehicleId(store.getState(), {vehicleId})?.realTimeDataIntervalMs ===
    REALTIME_OBD_UPDATE_INTERVAL_MS_5_SECOND_CONFIGURATION

  const {getAnimatedStackRef} = useBottomSheetStack()
  const showPhone = async () => {
    const isWanted = wish()
    const sheets = getAnimatedStackRef().current
    const {target: before} = animatedCamera.get()
    animatedIsPhoneAwaited.set(true)
    const {latitude, longitude} = await findPhone().finally(() => {
      if (isWanted()) animatedIsPhoneAwaited.set(false)
    })
    // This may take long, and the user may have selected a trip or another vehicle meanwhile.
    const {target} = animatedCamera.get()
    const followsAnother = target !== null && target !== before
    if (!isWanted() || followsAnother || getAnimatedStackRef().current !== sheets) return

    animatedMaxZoomLevel.set(DEVICE_LOCATION_MAX_ZOOM)
    animatedShowDeviceLocation.set(true)
    // Set only now, because the buttons hide the phone's position while the map follows something.
    animatedCamera.set(FREE)
    await delay(CHANGE_DELAY)
    if (isWanted()) {
      getMapViewRef().current?.fitToCoordinates([{latitude, longitude}, activeMarkerCoordinate()], {
        edgePadding: DEVICE_EDGE_PADDING,
      })
    }
    await delay(CAMERA_DURATION)
    animatedMaxZoomLevel.set(DEFAULT_MAX_ZOOM)
  }

  const follow = {vehicle: followVehicle, vehicles: () => followVehicles(), trip: followTrip}
  useImperativeHandle(ref, () => ({follow: target => follow[target](), showPhone}))

  useEveryChange(getSortedVehiclesList, () => {
    if (animatedCamera.get().target !== 'vehicles') return
    const corners = findCorners()
    // Movements of vehicles within the area do not change the view.
    if (!isEqual(corners, shownCorners.current)) followVehicles(corners)
  })

  useEveryChange(selectTrip, (trip, before) => {
    const isAnotherTrip = before !== undefined && before.id !== trip?.id
    if (!trip || isAnotherTrip) return
    const hasEnded = before?.inProgress && !trip.inProgress
    const isFollowed = trip.inProgress && animatedCamera.get().target === 'trip'
    if (hasEnded || isFollowed) followTrip()
  })
}
