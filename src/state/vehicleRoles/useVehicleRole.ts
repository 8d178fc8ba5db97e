import {useEffect} from 'react'
import {useSelector, useStore} from 'react-redux'

import {keepAccountFresh} from '../preferredUnits/keepAccountFresh'
import type {RootState} from '../rootReducer'
import type {VehicleRole} from '../vehicles/vehicle'

/** What the signed-in user may do with the vehicle; undefined while it is not known. */
export function useVehicleRole(vehicleId: string): VehicleRole | undefined {
  const store = useStore<RootState>()
  useEffect(() => keepAccountFresh(store), [store])
  return useSelector(({vehicleRoles}: RootState) => vehicleRoles.data?.[vehicleId]?.role)
}
