import {isKnownPosition} from '@/components/Map/boundingCorners'
import type {Coordinate} from '@/components/Map/map.types'

import {useMapCamera} from '../map/VehiclesMapViewContext'
import {DEFAULT_VEHICLE_CAMERA, TRIP_EDGE_PADDING} from './cameraSettings'
import {FREE} from './cameraState'

// Views that the camera takes once. It then follows nothing.

/** In milliseconds. */
export const CENTRE_DURATION = 150

/** Centres the map on a place of a trip. */
export function useCentre() {
  const {animatedCamera, getMapViewRef} = useMapCamera()
  return (center: Coordinate) => {
    animatedCamera.set(FREE)
    getMapViewRef().current?.animateCamera({center}, {duration: CENTRE_DURATION})
  }
}

interface Area {
  corners: readonly Coordinate[]
  /** What is shown if the corners are not known. */
  start: Coordinate | undefined
  isAnimated: boolean
}

/** Shows the area of a trip whose route is still to come. */
export function useAreaView() {
  const {animatedCamera, getMapViewRef} = useMapCamera()
  return ({corners, start, isAnimated}: Area) => {
    const map = getMapViewRef().current
    if (corners.every(isKnownPosition)) {
      map?.fitToCoordinates(corners, {edgePadding: TRIP_EDGE_PADDING, animated: isAnimated})
    } else if (start) map?.setCamera({center: start})
    animatedCamera.set({state: 'free', target: null, hasHint: false})
  }
}

/** Shows the open sea, for a vehicle whose place nobody knows. It is followed from its first position on. */
export function useSeaView() {
  const {getMapViewRef} = useMapCamera()
  return () => getMapViewRef().current?.setCamera(DEFAULT_VEHICLE_CAMERA)
}
