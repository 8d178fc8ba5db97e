import {put, select} from 'redux-saga/effects'

import {takeEveryValueChange} from '../valueChanges'
import {bulkFetchVehicles, requestRemoveVehicles} from '../vehicles/actions'
import {selectVehicles} from '../vehicles/selectors'
import type {Vehicle} from '../vehicles/vehicle'
import type {VehicleRoles} from './reducer'
import {selectVehicleRoles} from './selectors'

export function* vehicleRolesSagas() {
  yield takeEveryValueChange(selectVehicleRoles, auditVehicleRoles)
}

/** Fetches the vehicles that the user has gained, and takes those off the phone that they have lost. */
function* auditVehicleRoles(roles: VehicleRoles | null) {
  // Not known yet, which is not the same as none.
  if (!roles) return
  const vehicles: Readonly<Record<string, Vehicle>> = (yield select(selectVehicles)) ?? {}

  const gained = Object.keys(roles).filter(id => !(id in vehicles))
  if (gained.length > 0) {
    yield put(
      bulkFetchVehicles(
        gained.map(vehicleId => ({vehicleId})),
        // Otherwise it would cancel the fetch that opens the map.
        {requestTaskIdentifier: 'vehicleRoles/AUDIT'},
      ),
    )
  }
  const vehicleIds = Object.keys(vehicles).filter(id => !(id in roles))
  if (vehicleIds.length > 0) yield put(requestRemoveVehicles({vehicleIds}))
}
