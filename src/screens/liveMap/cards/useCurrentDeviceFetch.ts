import {useDispatch} from 'react-redux'

import {fetchDeviceHealth} from '@/state/deviceHealth/actions'
import {useEveryChange} from '@/state/useEveryChange'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import type {Vehicle} from '@/state/vehicles/vehicle'

/** Fetches the health of a device that was just added to the vehicle, or that has reported for the first time. */
export function useCurrentDeviceFetch(getCurrentVehicleId: () => string | undefined) {
  const dispatch = useDispatch()
  useEveryChange(
    state => getVehicleByVehicleId(state, {vehicleId: getCurrentVehicleId()}),
    (vehicle, before) => {
      if (!vehicle?.imei || vehicle.id !== before?.id) return
      if (vehicle.imei !== before.imei || isHeardOf(vehicle, before)) {
        dispatch(fetchDeviceHealth({imei: vehicle.imei}))
      }
    },
  )
}

const isHeardOf = ({deviceProvisioning}: Vehicle, before: Vehicle) =>
  deviceProvisioning?.step === 'SUCCESS' && before.deviceProvisioning?.step !== 'SUCCESS'
