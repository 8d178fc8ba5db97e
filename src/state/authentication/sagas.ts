import {put, select, takeLatest} from 'redux-saga/effects'

import type {AuthToken} from '../authorization/actions'
import {selectAuthorizationToken} from '../authorization/selectors'
import {LOGOUT, loggedOut} from './actions'

export function* authenticationSagas() {
  yield takeLatest(LOGOUT, snapshotAuthorizationAndLogout)
}

function* snapshotAuthorizationAndLogout() {
  const token: AuthToken | null = yield select(selectAuthorizationToken)
  yield put(loggedOut(token))
}
