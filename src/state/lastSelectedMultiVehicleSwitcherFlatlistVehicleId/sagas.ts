/*
 * Follows the selected vehicle and stores its id here too, unless the selector reports the
 * non-switcher mode for that vehicle; the id stored before then stays.
 */
import {put, select, takeEvery} from 'redux-saga/effects'

import {SET, type setSelectedVehicleId} from '../selectedVehicleId/actions'
import {getIsNonVehicleSwitcherMode} from '../vehicles/selectors'
import {setLastSelectedMultiVehicleSwitcherFlatlistVehicleId} from './actions'

export function* lastSelectedMultiVehicleSwitcherFlatlistVehicleIdSagas() {
  yield takeEvery(SET, handleSetSelectedVehicleId)
}

/**
 * A missing payload counts as null.
 */
function* handleSetSelectedVehicleId({payload = null}: ReturnType<typeof setSelectedVehicleId>) {
  const isInSheetOfItsOwn: boolean = yield select(getIsNonVehicleSwitcherMode, {vehicleId: payload})
  if (!isInSheetOfItsOwn) yield put(setLastSelectedMultiVehicleSwitcherFlatlistVehicleId(payload))
}
