import {createContext, type RefObject, useContext} from 'react'
import type {SharedValue} from 'react-native-reanimated'

import type {Coordinate, EdgePadding, MapHandle} from '@/components/Map/map.types'

import type {CameraEvent, CameraState, CameraTarget, View} from '../camera/nextCamera'
import type {ActiveMarkerMovementDescriptor, LocationSnapshot} from './activeMarkerMovement'

export interface PolylineMarkerHandle {
  show: (place: {coordinate: Coordinate}) => void
  hide: () => void
}

type CameraMovement = 'setCamera' | 'animateCamera' | 'fitToCoordinates'

/** Shared by everything on and over the live map. The record never changes, so reading it causes no renders:
 * follow the shared values instead. Always replace their values, never change them in place. */
interface VehiclesMapViewContextValue {
  /** The edges of the map covered by bars and sheets. */
  animatedMapPadding: SharedValue<EdgePadding>
  animatedCamera: Pick<SharedValue<CameraState>, 'get'>
  /** Tells the camera what has happened: `camera/nextCamera` decides what follows from it. Also works in
   * animations. */
  report: (event: CameraEvent) => void
  /** Brings something into view, and keeps it there until the user moves the map. */
  follow: (target: CameraTarget) => void
  animatedMaxZoomLevel: SharedValue<number>
  animatedZoomLevel: SharedValue<number>
  animatedShowDeviceLocation: SharedValue<boolean>
  /** Whether the phone is looking for its position after a press of the user. */
  animatedIsPhoneAwaited: SharedValue<boolean>

  /** The current position of the active marker on the map. */
  animatedActiveMarkerCoordinateLatitude: SharedValue<number>
  animatedActiveMarkerCoordinateLongitude: SharedValue<number>
  animatedActiveMarkerMovementDescriptor: SharedValue<ActiveMarkerMovementDescriptor>
  /** The start of the line behind the moving marker. */
  animatedGrowingPolylineStartLocationSnapshot: SharedValue<LocationSnapshot>
  /** The vehicle's reports when the map was created, for the first movement of the marker. */
  initialLocationSnapshots: {latest: LocationSnapshot; secondLast: LocationSnapshot}

  getMapViewRef: () => RefObject<Omit<MapHandle, CameraMovement> | null>
  getPolylineMarkerRef: () => RefObject<PolylineMarkerHandle | null>
}

/** The same for `camera/`. */
export interface MapCamera extends VehiclesMapViewContextValue {
  findView: (target: CameraTarget) => View
  /** Called whenever the user asks for another view, which takes the place of all that still wait. Returns whether
   * this view is still wanted. */
  wish: () => () => boolean
  getMapViewRef: () => RefObject<MapHandle | null>
}

export const VehiclesMapViewContext = createContext<MapCamera | null>(null)

export function useMapCamera(): MapCamera {
  const context = useContext(VehiclesMapViewContext)
  if (!context) throw new Error('There is no live map around this component.')
  return context
}

export const useVehiclesMapViewContext = (): VehiclesMapViewContextValue => useMapCamera()
