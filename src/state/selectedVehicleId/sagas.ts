import {all, put, select, takeEvery} from 'redux-saga/effects'

import {LOGGED_OUT} from '../authentication/actions'
import {REMOVE_VEHICLES, type removeVehicles} from '../vehicles/actions'
import {setSelectedVehicleId} from './actions'
import {selectRememberedVehicleId} from './selectors'

export function* selectedVehicleIdSagas() {
  yield all([
    takeEvery(REMOVE_VEHICLES, function* ({payload}: ReturnType<typeof removeVehicles>) {
      const selectedId: string | null = yield select(selectRememberedVehicleId)
      if (selectedId && payload!.vehicleIds.includes(selectedId)) yield* resetSelectedVehicleId()
    }),
    takeEvery(LOGGED_OUT, resetSelectedVehicleId),
  ])
}

/** The slices reset themselves on sign-out. This informs those that follow the selection. */
function* resetSelectedVehicleId() {
  yield put(setSelectedVehicleId(null))
}
