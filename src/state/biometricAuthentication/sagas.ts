import {put, select, takeLatest} from 'redux-saga/effects'

import type {AuthToken} from '../authorization/actions'
import {selectAuthorizationToken} from '../authorization/selectors'
import {REHYDRATED} from '../persistence/actions'
import {setAllowAutomaticBiometricAuthentication} from './actions'

export function* biometricAuthenticationSagas() {
  yield takeLatest(REHYDRATED, handleRehydrate)
}

/** Allows the automatic biometric sign-in at a start without a session, but not after a sign-out. */
function* handleRehydrate() {
  const token: AuthToken | null = yield select(selectAuthorizationToken)
  yield put(setAllowAutomaticBiometricAuthentication(!token))
}
