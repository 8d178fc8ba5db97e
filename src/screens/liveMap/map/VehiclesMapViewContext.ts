import {createContext, type RefObject, useContext} from 'react'
import type {SharedValue} from 'react-native-reanimated'

import type {Coordinate, EdgePadding, MapHandle} from '@/components/Map/map.types'

import type {ActiveMarkerMovementDescriptor, LocationSnapshot} from './activeMarkerMovement'
import type {VehiclesMapBoundMode} from './mapConstants'

/** Writers replace the whole record: a flag that they leave out is off from then on. */
export interface MapBoundData {
  mode: VehiclesMapBoundMode
  /** The camera was placed on purpose: no hint that it can be brought back. */
  skipRecenterCalloutRender?: boolean
  /** A sheet has yet to come to rest before the camera moves. Until then no gesture releases the map. */
  boundAfterMapPaddingDetermined?: boolean
}

/** Brings what they name into view, and has the camera follow it. */
export interface VehiclesMapBoundMethods {
  boundToVehicle: () => void
  boundToVehicles: () => void
  boundToTrip: () => void
  /** Fails when the phone cannot tell where it is. Does nothing when the user does not wait for that. */
  boundToDeviceAndVehicle: () => Promise<void>
}

export interface PolylineMarkerHandle {
  show: (place: {coordinate: Coordinate}) => void
  hide: () => void
}

/** What everything on and over the live map shares. The record never changes: whoever reads it is not
 * drawn again for it, and follows the shared values instead. These are replaced, never changed in place. */
export interface VehiclesMapViewContextValue extends VehiclesMapBoundMethods {
  /** What bars and sheets cover at the edges of the map. */
  animatedMapPadding: SharedValue<EdgePadding>
  animatedMapBoundData: SharedValue<MapBoundData>
  animatedMaxZoomLevel: SharedValue<number>
  animatedZoomLevel: SharedValue<number>
  animatedShowDeviceLocation: SharedValue<boolean>
  /** The user waits for that: the phone still looks where it is. */
  animatedIsPhoneAwaited: SharedValue<boolean>

  /** Where the active marker is drawn right now. */
  animatedActiveMarkerCoordinateLatitude: SharedValue<number>
  animatedActiveMarkerCoordinateLongitude: SharedValue<number>
  animatedActiveMarkerMovementDescriptor: SharedValue<ActiveMarkerMovementDescriptor>
  /** Where the line behind the moving marker begins. */
  animatedGrowingPolylineStartLocationSnapshot: SharedValue<LocationSnapshot>
  /** What the vehicle had reported when the map was created: the past of the marker's first move. */
  initialLocationSnapshots: {latest: LocationSnapshot; secondLast: LocationSnapshot}

  getMapViewRef: () => RefObject<MapHandle | null>
  getPolylineMarkerRef: () => RefObject<PolylineMarkerHandle | null>
}

export const VehiclesMapViewContext = createContext<VehiclesMapViewContextValue | null>(null)

export function useVehiclesMapViewContext() {
  const context = useContext(VehiclesMapViewContext)
  if (!context) throw new Error('There is no live map around this component.')
  return context
}
