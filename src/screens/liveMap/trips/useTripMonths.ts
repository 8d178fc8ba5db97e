import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'

import {useSheetVehicleId} from '../selection'

/** The months in which the vehicle has trips; undefined until they are loaded. */
export function useTripMonths() {
  const vehicleId = useSheetVehicleId()
  return useSelector((state: RootState) =>
    vehicleId ? state.tripMonths.data?.[vehicleId] : undefined,
  )
}
