import type {Coordinate} from '@/components/Map/map.types'

import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'

/** In milliseconds. */
export const CENTRE_DURATION = 150

/** Brings a place of a trip to the middle of the map, which then follows nothing any more. */
export function useCentre() {
  const {animatedMapBoundData, getMapViewRef} = useVehiclesMapViewContext()
  return (center: Coordinate) => {
    animatedMapBoundData.set({mode: 'none'})
    getMapViewRef().current?.animateCamera({center}, {duration: CENTRE_DURATION})
  }
}
