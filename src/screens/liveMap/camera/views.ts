import {isKnownPosition} from '@/components/Map/boundingCorners'
import type {Coordinate} from '@/components/Map/map.types'

import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'
import {TRIP_EDGE_PADDING} from './cameraSettings'
import type {MapMove} from './nextCamera'

// Views that the camera takes once. It then follows nothing.

/** In milliseconds. */
export const CENTRE_DURATION = 150

/** Centres the map on a place of a trip. */
export function useCentre() {
  const {report} = useVehiclesMapViewContext()
  return (center: Coordinate) =>
    report({
      name: 'placeWanted',
      hasHint: true,
      move: {kind: 'glide', camera: {center}, duration: CENTRE_DURATION},
    })
}

interface Area {
  corners: readonly Coordinate[]
  /** What is shown if the corners are not known. */
  start: Coordinate | undefined
  isAnimated: boolean
}

/** Shows the area of a trip whose route is still to come. */
export function useAreaView() {
  const {report} = useVehiclesMapViewContext()
  return (area: Area) => report({name: 'placeWanted', hasHint: false, move: toMove(area)})
}

function toMove({corners, isAnimated, start}: Area): MapMove | undefined {
  if (corners.every(isKnownPosition))
    return {kind: 'fit', places: corners, edgePadding: TRIP_EDGE_PADDING, isAnimated}
  return start && {kind: 'jump', camera: {center: start}}
}
