import type {Coordinate} from '@/components/Map/map.types'

import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'

/** In milliseconds. */
export const CENTRE_DURATION = 150

/** Centres the map on a place of a trip. The camera then follows nothing. */
export function useCentre() {
  const {animatedMapBoundData, getMapViewRef} = useVehiclesMapViewContext()
  return (center: Coordinate) => {
    animatedMapBoundData.set({mode: 'none'})
    getMapViewRef().current?.animateCamera({center}, {duration: CENTRE_DURATION})
  }
}
