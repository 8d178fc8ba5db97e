import {all, put, takeLatest} from 'redux-saga/effects'

import type {SignInAnswer} from '../authentication/actions'
import {type AuthToken, setToken} from '../authorization/actions'
import {type ResponsePayload, type StatusAction, success} from '../requests/actions'
import {CREATE_ACCOUNT} from './actions'

export function* userSagas() {
  yield all([takeLatest(success(CREATE_ACCOUNT), signInWithNewAccount)])
}

function* signInWithNewAccount({
  payload,
}: StatusAction<ResponsePayload<SignInAnswer & {token?: AuthToken}>>) {
  const {token} = payload!.data
  if (token) yield put(setToken(token))
}
