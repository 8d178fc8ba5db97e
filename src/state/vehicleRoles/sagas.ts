import {xor} from 'es-toolkit'
import {delay, fork, put, select, take, takeEvery} from 'redux-saga/effects'

import {USER_AUTHORIZATION} from '../authorization/actions'
import {selectIsSessionSettled} from '../authorization/selectors'
import {aborted, error, success} from '../requests/actions'
import {performUntilAnswered} from '../requests/perform'
import type {RootState} from '../rootReducer'
import {fetchAccount} from '../user/actions'
import {takeLatestValueChange} from '../valueChanges'
import {bulkFetchVehicles, requestRemoveVehicles} from '../vehicles/actions'
import {checkSortedVehicleIds} from '../vehicles/sagas'
import {getSortedVehicleIdsList, selectVehicles} from '../vehicles/selectors'
import type {Vehicle} from '../vehicles/vehicle'
import type {VehicleRoles} from './reducer'
import {selectVehicleRoles} from './selectors'

export function* vehicleRolesSagas() {
  yield takeLatestValueChange(selectVehicleRoles, auditVehicleRoles)
  yield takeEvery(success(USER_AUTHORIZATION), checkAccount)
}

/** The service lists the user's vehicles at every start. If the roles belong to other vehicles, they are out of
 * date. */
function* checkAccount() {
  // By then, a changed token has already caused the account to be fetched.
  yield delay(0)
  const isAwaited: boolean = yield select(({user}: RootState) => user.isOutdated)
  const roles: VehicleRoles | null = yield select(selectVehicleRoles)
  const vehicleIds: readonly string[] = yield select(getSortedVehicleIdsList)
  if (!isAwaited && xor(Object.keys(roles ?? {}), vehicleIds).length > 0) yield put(fetchAccount())
}

/** Fetches vehicles that the user has gained, removes those he has lost, and sorts the others. */
function* auditVehicleRoles(roles: VehicleRoles | null) {
  // Null means unknown, not that there are none.
  if (!roles) return
  const isListAwaited: boolean = yield select(
    (state: RootState) => !state.vehicles.data && !selectIsSessionSettled(state),
  )
  // The expected answer holds all vehicles, so they need not be fetched again.
  if (isListAwaited) yield take([success, error, aborted].map(end => end(USER_AUTHORIZATION)))
  const vehicles: Readonly<Record<string, Vehicle>> = (yield select(selectVehicles)) ?? {}

  const gained = Object.keys(roles).filter(id => !(id in vehicles))
  if (gained.length > 0) {
    // Repeated until answered: no screen would fetch a vehicle that the user cannot see yet.
    yield fork(performUntilAnswered, () => [
      bulkFetchVehicles(
        gained.map(vehicleId => ({vehicleId})),
        // Otherwise it would cancel the fetch that opens the map, and end when the screens are rebuilt.
        {requestTaskIdentifier: 'vehicleRoles/AUDIT', mustArrive: true},
      ),
    ])
  }
  const vehicleIds = Object.keys(vehicles).filter(id => !(id in roles))
  if (vehicleIds.length > 0) yield put(requestRemoveVehicles({vehicleIds}))
  yield* checkSortedVehicleIds()
}
