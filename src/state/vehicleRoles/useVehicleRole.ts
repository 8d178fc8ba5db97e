import type {RootState} from '../rootReducer'
import {useFreshAccount} from '../user/useFreshAccount'
import {useSelector} from '../useSelector'
import type {VehicleRole} from '../vehicles/vehicle'

/** What the signed-in user may do with the vehicle; undefined while that is unknown. */
export function useVehicleRole(vehicleId: string): VehicleRole | undefined {
  useFreshAccount()
  return useSelector(({vehicleRoles}: RootState) => vehicleRoles.data?.[vehicleId]?.role)
}
