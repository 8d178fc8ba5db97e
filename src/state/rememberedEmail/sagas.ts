/*
 * Stores the e-mail address of whoever has just signed in or created an account, by turning each
 * such success into one plain action.
 */
import {put, takeLatest} from 'redux-saga/effects'

import {authenticateViaLocalUserLogin} from '../authentication/actions'
import {type SuccessOf, success} from '../requests/actions'
import {createAccount, createAccountViaOAuth} from '../user/actions'
import {setRememberedEmail} from './actions'

export function* rememberedEmailSagas() {
  yield takeLatest(
    [
      success(authenticateViaLocalUserLogin).is,
      success(createAccount).is,
      success(createAccountViaOAuth).is,
    ],
    setRememberedEmailFromAuthentication,
  )
}

function* setRememberedEmailFromAuthentication({
  payload,
}: SuccessOf<typeof authenticateViaLocalUserLogin>) {
  const email = payload.data.user?.email
  // Without a user or an address in the answer, the one remembered before stays.
  if (email) yield put(setRememberedEmail(email))
}
