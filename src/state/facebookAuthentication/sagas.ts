import {call, takeLatest} from 'redux-saga/effects'

import {facebook} from '@/platform/identityProviders/facebook'
import {nullIfItFails} from '@/platform/logger/nullIfItFails'

import {LOGGED_OUT} from '../authentication/actions'

export function* facebookAuthenticationSagas() {
  yield takeLatest(LOGGED_OUT, logOut)
}

function* logOut() {
  yield call(nullIfItFails, facebook.logOut)
}
