import type {SagaIterator} from 'redux-saga'
import {put, takeEvery} from 'redux-saga/effects'

import {screenHost} from '@/navigation/host/screenHost'
import {logout} from '@/state/authentication/actions'
import {success} from '@/state/requests/actions'
import {DELETE_ACCOUNT} from '@/state/user/actions'

/** Signs the user out after he has deleted his account, whatever is open by then. */
export function* accountDeletionSagas(): SagaIterator<void> {
  yield takeEvery(success(DELETE_ACCOUNT), function* (): SagaIterator<void> {
    // Not awaited: the map would otherwise offer to add a vehicle in between.
    void screenHost.dismissAllModals()
    yield put(logout())
  })
}
