import {type ReactNode, useRef, useState} from 'react'
import {useSharedValue} from 'react-native-reanimated'

import type {EdgePadding, MapHandle} from '@/components/Map/map.types'
import {useAvailableLayoutColumns} from '@/components/Window/useAvailableLayoutColumns'
import {useNavigationConstants} from '@/navigation/context/useNavigationConstants'
import {now} from '@/platform/clock/clock'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'

import {
  DEFAULT_MAX_ZOOM,
  DEFAULT_VEHICLE_CAMERA,
  DEFAULT_VEHICLE_COORDINATE,
} from '../camera/cameraSettings'
import {createWishes} from '../camera/createWishes'
import {useCamera} from '../camera/useCamera'
import {useViewFinder} from '../camera/useViewFinder'
import type {CurrentVehicle} from '../cards/currentVehicle'
import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import type {ActiveMarkerMovementDescriptor, LocationSnapshot} from './activeMarkerMovement'
import {
  type MapCamera,
  type PolylineMarkerHandle,
  VehiclesMapViewContext,
} from './VehiclesMapViewContext'

export function VehiclesMapViewProvider({children}: {children: ReactNode}) {
  const {animatedCurrentVehicle} = useVehicleSwitcherCardsContext()
  const [initialLocationSnapshots] = useState(() =>
    toInitialLocationSnapshots(animatedCurrentVehicle.get()),
  )
  const {latest, secondLast} = initialLocationSnapshots

  const animatedMapPadding = useSharedValue(useInitialMapPadding())
  const animatedMaxZoomLevel = useSharedValue(DEFAULT_MAX_ZOOM)
  const animatedZoomLevel = useSharedValue(DEFAULT_VEHICLE_CAMERA.zoom)
  const animatedShowDeviceLocation = useSharedValue(false)
  const animatedIsPhoneAwaited = useSharedValue(false)
  const animatedActiveMarkerCoordinateLatitude = useSharedValue(latest.latitude)
  const animatedActiveMarkerCoordinateLongitude = useSharedValue(latest.longitude)
  const animatedActiveMarkerMovementDescriptor = useSharedValue(notMovedYet)
  const animatedGrowingPolylineStartLocationSnapshot = useSharedValue(secondLast)

  const mapView = useRef<MapHandle>(null)
  const polylineMarker = useRef<PolylineMarkerHandle>(null)
  const findView = useViewFinder({
    animatedActiveMarkerCoordinateLatitude,
    animatedActiveMarkerCoordinateLongitude,
  })
  const {animatedCamera, report} = useCamera(mapView, findView)

  const [makeWish] = useState(createWishes)
  const [value] = useState<MapCamera>(() => ({
    animatedMapPadding,
    animatedCamera,
    report,
    follow: target => report({name: 'viewWanted', view: findView(target)}),
    findView,
    animatedMaxZoomLevel,
    animatedZoomLevel,
    animatedShowDeviceLocation,
    animatedIsPhoneAwaited,
    animatedActiveMarkerCoordinateLatitude,
    animatedActiveMarkerCoordinateLongitude,
    animatedActiveMarkerMovementDescriptor,
    animatedGrowingPolylineStartLocationSnapshot,
    initialLocationSnapshots,
    getMapViewRef: () => mapView,
    getPolylineMarkerRef: () => polylineMarker,
    wish() {
      animatedIsPhoneAwaited.set(false)
      return makeWish()
    },
  }))

  return <VehiclesMapViewContext value={value}>{children}</VehiclesMapViewContext>
}

const notMovedYet: ActiveMarkerMovementDescriptor = {
  reason: null,
  locationSnapshots: [],
  contextualPastLocationSnapshot: null,
  secondLastLocationSnapshot: null,
}

function toInitialLocationSnapshots(vehicle: CurrentVehicle | null) {
  const latest: LocationSnapshot = vehicle?.latest ?? {
    ...DEFAULT_VEHICLE_COORDINATE,
    speed: 0,
    heading: 0,
    locationLastUpdated: new Date(now()).toISOString(),
  }
  return {latest, secondLast: vehicle?.secondLast ?? latest}
}

function useInitialMapPadding(): EdgePadding {
  const isOneColumn = useAvailableLayoutColumns() === 1
  const {screenTopOffset} = useNavigationConstants()
  const {bottom} = useSafeAreaInsets()
  const {columnWidth} = useVehicleSwitcherCardsContext()
  return {
    top: isOneColumn ? screenTopOffset : 0,
    right: 0,
    bottom,
    left: columnWidth,
  }
}
