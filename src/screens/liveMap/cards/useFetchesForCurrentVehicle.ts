import {useStore} from 'react-redux'

import {selectIsSessionSettled} from '@/state/authorization/selectors'
import {fetchDeviceHealth} from '@/state/deviceHealth/actions'
import type {RootState} from '@/state/rootReducer'
import {useEveryChange} from '@/state/useEveryChange'
import {bulkFetchVehicles} from '@/state/vehicles/actions'
import {getSortedVehicleIdsList, getVehicleByVehicleId} from '@/state/vehicles/selectors'
import type {Vehicle} from '@/state/vehicles/vehicle'

import {vehiclesAround} from './vehiclesAround'

/** Fetches what live reports do not bring: where the vehicle has parked, and how a device is that it was
 * given just now or that has reported for the first time. */
export function useFetchesForCurrentVehicle(getCurrentVehicleId: () => string | undefined) {
  const {dispatch, getState} = useStore<RootState>()
  useEveryChange(
    state => getVehicleByVehicleId(state, {vehicleId: getCurrentVehicleId()}),
    (vehicle, before) => {
      if (!vehicle || vehicle.id !== before?.id) return
      if (before.isRunning && !vehicle.isRunning && selectIsSessionSettled(getState())) {
        dispatch(bulkFetchVehicles(vehiclesAround(getSortedVehicleIdsList(getState()), vehicle.id)))
      }
      if (vehicle.imei && (vehicle.imei !== before.imei || isHeardOf(vehicle, before))) {
        dispatch(fetchDeviceHealth({imei: vehicle.imei}))
      }
    },
  )
}

const isHeardOf = ({deviceProvisioning}: Vehicle, before: Vehicle) =>
  deviceProvisioning?.step === 'SUCCESS' && before.deviceProvisioning?.step !== 'SUCCESS'
