import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import {REALTIME_OBD_UPDATE_INTERVAL_MS_5_SECOND_CONFIGURATION} from '@/state/vehicles/vehicle'

import {useMapVehicleId} from '../selection'

/** Whether the vehicle reports so often that its marker glides instead of jumping. */
export function useIsMarkerGliding() {
  const vehicleId = useMapVehicleId()
  return useSelector(
    (state: RootState) =>
      getVehicleByVehicleId(state, {vehicleId})?.realTimeDataIntervalMs ===
      REALTIME_OBD_UPDATE_INTERVAL_MS_5_SECOND_CONFIGURATION,
  )
}
