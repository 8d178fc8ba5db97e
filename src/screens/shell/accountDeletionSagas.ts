import type {SagaIterator} from 'redux-saga'
import {put, takeEvery} from 'redux-saga/effects'

import {screenHost} from '@/navigation/host/screenHost'
import {logout} from '@/state/authentication/actions'
import {success} from '@/state/requests/actions'
import {DELETE_ACCOUNT} from '@/state/user/actions'

/** Whoever has deleted their account is signed out, whatever is open by then. */
export function* accountDeletionSagas(): SagaIterator<void> {
  yield takeEvery(success(DELETE_ACCOUNT), function* (): SagaIterator<void> {
    // Not awaited: in between, the map would offer to add a vehicle.
    void screenHost.dismissAllModals()
    yield put(logout())
  })
}
