import {VehicleMarker} from '@/components/VehicleMarker/VehicleMarker'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

/** The vehicle's current position, if it is known. */
export function VehicleOnMap({vehicleId}: {vehicleId: string}) {
  const coordinate = useSelector(
    (state: RootState) => getVehicleByVehicleId(state, {vehicleId})?.coordinate,
  )
  return coordinate && <VehicleMarker vehicleId={vehicleId} coordinate={coordinate} />
}
