import {put, takeLatest} from 'redux-saga/effects'

import {AUTHENTICATE, type SignInAnswer} from '../authentication/actions'
import {type ResponsePayload, type StatusAction, success} from '../requests/actions'
import {CREATE_ACCOUNT, CREATE_ACCOUNT_VIA_OAUTH} from '../user/actions'
import {setRememberedEmail} from './actions'

export function* rememberedEmailSagas() {
  yield takeLatest(
    [success(AUTHENTICATE), success(CREATE_ACCOUNT), success(CREATE_ACCOUNT_VIA_OAUTH)],
    setRememberedEmailFromAuthentication,
  )
}

function* setRememberedEmailFromAuthentication({
  payload,
}: StatusAction<ResponsePayload<SignInAnswer>>) {
  const email = payload!.data.user?.email
  if (email) yield put(setRememberedEmail(email))
}
