import {type SharedValue, useAnimatedReaction, useSharedValue} from 'react-native-reanimated'
import {useStore} from 'react-redux'

import {selectIsSessionSettled} from '@/state/authorization/selectors'
import {fetchDeviceHealth} from '@/state/deviceHealth/actions'
import type {RootState} from '@/state/rootReducer'
import {useEveryChange} from '@/state/useEveryChange'
import {
  BULK_FETCH_VEHICLES,
  bulkFetchVehicles,
  FETCH_VEHICLE_ADDRESS,
} from '@/state/vehicles/actions'
import {getSortedVehicleIdsList, getVehicleByVehicleId} from '@/state/vehicles/selectors'

import type {CurrentVehicle} from './currentVehicle'
import {vehiclesAround} from './vehiclesAround'

/** Fetches what live reports do not bring: where the vehicle has parked, and how a device is that it was
 * given just now. */
export function useFetchesForCurrentVehicle(getCurrentVehicleId: () => string | undefined) {
  const {dispatch, getState} = useStore<RootState>()
  useEveryChange(
    state => getVehicleByVehicleId(state, {vehicleId: getCurrentVehicleId()}),
    (vehicle, before) => {
      if (!vehicle || vehicle.id !== before?.id) return
      if (before.isRunning && !vehicle.isRunning && selectIsSessionSettled(getState())) {
        dispatch(bulkFetchVehicles(vehiclesAround(getSortedVehicleIdsList(getState()), vehicle.id)))
      }
      if (vehicle.imei && vehicle.imei !== before.imei) {
        dispatch(fetchDeviceHealth({imei: vehicle.imei}))
      }
    },
  )
}

/** True from when the user swipes to another vehicle until no fetch is under way that tells where
 * vehicles are, whatever came of it. */
export function useAnimatedFetchVehicleIsLoading(
  animatedCurrentVehicle: SharedValue<CurrentVehicle | null>,
) {
  const animatedFetchVehicleIsLoading = useSharedValue(false)
  useAnimatedReaction(
    () => animatedCurrentVehicle.get()?.id,
    (vehicleId, before) => {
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
