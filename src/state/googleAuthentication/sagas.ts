import {call, takeLatest} from 'redux-saga/effects'

import {google} from '@/platform/identityProviders/google'
import {nullIfItFails} from '@/platform/logger/nullIfItFails'

import {LOGGED_OUT} from '../authentication/actions'
import {DEFAULT_CONFIGURATION} from './actions'

export function* googleAuthenticationSagas() {
  yield takeLatest(LOGGED_OUT, signOut)
}

/** The next user of the phone has to choose an account again. */
function* signOut() {
  yield call(nullIfItFails, () => google.signOut(DEFAULT_CONFIGURATION))
}
