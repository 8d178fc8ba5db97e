/*
 * Joins two sources in one flag that animations can read: a change of the current vehicle's id
 * raises it, and the store lowers it once no request for positions is left. The returned value is
 * shared, so other code can raise it too, as the address fetch of the cards does.
 */
import {type SharedValue, useAnimatedReaction, useSharedValue} from 'react-native-reanimated'

import type {RootState} from '@/state/rootReducer'
import {useEveryChange} from '@/state/useEveryChange'
import {BULK_FETCH_VEHICLES, FETCH_VEHICLE_ADDRESS} from '@/state/vehicles/actions'

import type {CurrentVehicle} from './currentVehicle'

/** True from the moment when the user swipes to another vehicle until all fetches of vehicle positions have
 * ended. */
export function useAnimatedFetchVehicleIsLoading(
  animatedCurrentVehicle: SharedValue<CurrentVehicle | null>,
) {
  const animatedFetchVehicleIsLoading = useSharedValue(false)
  useAnimatedReaction(
    () => animatedCurrentVehicle.get()?.id,
    (vehicleId, before) => {
      // The id is undefined before there is a vehicle, so the first vehicle to appear does not
      // count as a swipe.
      if (before && vehicleId !== before) animatedFetchVehicleIsLoading.set(true)
    },
  )
  useEveryChange(isFetchingPositions, isFetching => {
    if (!isFetching) animatedFetchVehicleIsLoading.set(false)
  })
  return animatedFetchVehicleIsLoading
}

const isFetchingPositions = ({vehicles}: RootState) =>
  vehicles.loading.some(({type}) => type === BULK_FETCH_VEHICLES || type === FETCH_VEHICLE_ADDRESS)
