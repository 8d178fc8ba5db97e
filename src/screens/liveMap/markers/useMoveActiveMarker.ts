import {Easing, useAnimatedReaction, useSharedValue, withTiming} from 'react-native-reanimated'

import {REALTIME_OBD_UPDATE_INTERVAL_MS_5_SECOND_CONFIGURATION} from '@/state/vehicles/vehicle'

import type {CurrentVehicle} from '../cards/currentVehicle'
import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'
import {useMapTrip} from '../selection'
import {nextMove} from './nextMove'
import {useVehicleStatsSource} from './useVehicleStatsSource'

/** In milliseconds. Longer than the interval between reports, so that the marker does not stop in between. */
export const GLIDE_DURATION = REALTIME_OBD_UPDATE_INTERVAL_MS_5_SECOND_CONFIGURATION + 650

/** Moves the active marker to each new position of its vehicle, and records the movement. */
export function useMoveActiveMarker() {
  const {animatedCurrentVehicle} = useVehicleSwitcherCardsContext()
  const {
    animatedActiveMarkerCoordinateLatitude: animatedLatitude,
    animatedActiveMarkerCoordinateLongitude: animatedLongitude,
    animatedActiveMarkerMovementDescriptor,
    initialLocationSnapshots: initial,
  } = useVehiclesMapViewContext()
  const known = useSharedValue<CurrentVehicle | null>(null)

  const placeOfTrip = useMapTrip()?.summary?.vehicleCoordinate
  // Only for the trip in progress, which is fetched again whenever the marker moves.
  const {latitude, longitude} = (useVehicleStatsSource() === 'trip' && placeOfTrip) || {}

  useAnimatedReaction(
    () => animatedCurrentVehicle.get(),
    current => {
      const before = known.get()
      const vehicle =
        current && latitude !== undefined && longitude !== undefined
          ? {...current, latest: {...current.latest, latitude, longitude}}
          : current
      known.set(vehicle)
      if (!vehicle) return

      const marker = {latitude: animatedLatitude.get(), longitude: animatedLongitude.get()}
      const move = nextMove({vehicle, before, marker, initial})
      if (!move) return
      const {destination, movement, start} = move
      animatedActiveMarkerMovementDescriptor.set(movement)
      if (start) {
        animatedLatitude.set(start.latitude)
        animatedLongitude.set(start.longitude)
      }
      if (destination) {
        const glide = {duration: GLIDE_DURATION, easing: Easing.linear}
        animatedLatitude.set(withTiming(destination.latitude, glide))
        animatedLongitude.set(withTiming(destination.longitude, glide))
      }
    },
    [latitude, longitude],
  )
}
