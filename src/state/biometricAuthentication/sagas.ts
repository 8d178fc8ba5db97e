import {put, select, takeLatest} from 'redux-saga/effects'

import type {AuthToken} from '../authorization/actions'
import {selectAuthorizationToken} from '../authorization/selectors'
import {REHYDRATED} from '../persistence/actions'
import {setAllowAutomaticBiometricAuthentication} from './actions'

export function* biometricAuthenticationSagas() {
  yield takeLatest(REHYDRATED, handleRehydrate)
}

/** Whoever starts without a session wants to sign in; whoever signs out does not. */
function* handleRehydrate() {
  const token: AuthToken | null = yield select(selectAuthorizationToken)
  yield put(setAllowAutomaticBiometricAuthentication(!token))
}
