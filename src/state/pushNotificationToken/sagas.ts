import {eventChannel, type SagaIterator} from 'redux-saga'
import {call, put, select, takeLatest} from 'redux-saga/effects'

import {deviceInformation} from '@/platform/device/deviceInformation'
import {Logger} from '@/platform/logger/Logger'
import {push} from '@/platform/push/push'

import {LOGGED_OUT, type loggedOut} from '../authentication/actions'
import {selectIsSignedIn} from '../authorization/selectors'
import {REQUEST_PERMISSION, type requestPermissionSuccess} from '../firebaseMessaging/actions'
import {REHYDRATED} from '../persistence/actions'
import {success} from '../requests/actions'
import type {RootState} from '../rootReducer'
import {takeLatestValueChange} from '../valueChanges'
import {deactivateToken, persist, REGISTER, register, upsertToken} from './actions'

const selectPushToken = ({pushNotificationToken}: RootState) => pushNotificationToken.data

/** Keeps the service told where notifications for the signed-in user go. */
export function* pushNotificationTokenSagas(): SagaIterator<void> {
  yield takeLatest(success(REQUEST_PERMISSION), readTokenIfAllowed)
  yield takeLatest(REHYDRATED, listen)
  yield takeLatest(REGISTER, registerIfSignedIn)
  yield takeLatest(LOGGED_OUT, deactivate)
  // An earlier registration may not have arrived.
  yield takeLatestValueChange(selectIsSignedIn, function* (isSignedIn): SagaIterator<void> {
    if (isSignedIn) yield put(register())
  })
}

function* readTokenIfAllowed({payload: permission}: ReturnType<typeof requestPermissionSuccess>) {
  if (permission !== 'authorized') return
  try {
    const token: string = yield call(push.readToken)
    yield call(keepAndRegister, token)
  } catch (failure) {
    if (!isOffline(failure)) Logger.error(failure)
  }
}

const isOffline = (failure: unknown) =>
  failure instanceof Error &&
  failure.message.toLowerCase() === 'the internet connection appears to be offline.'

function* listen(): SagaIterator<void> {
  yield takeLatest(eventChannel(push.onTokenRefresh), keepAndRegister)
}

function* keepAndRegister(token: string): SagaIterator<void> {
  yield put(persist(token))
  yield put(register())
}

const describePhone = (token: string) => ({
  token,
  deviceId: deviceInformation.uniqueId,
  platform: deviceInformation.systemName,
})

function* registerIfSignedIn(): SagaIterator<void> {
  const token: string | null = yield select(selectPushToken)
  const isSignedIn: boolean = yield select(selectIsSignedIn)
  if (token && isSignedIn) yield put(upsertToken(describePhone(token)))
}

function* deactivate({payload: authorization}: ReturnType<typeof loggedOut>): SagaIterator<void> {
  const token: string | null = yield select(selectPushToken)
  if (!token || !authorization) return
  yield put(
    deactivateToken({
      ...describePhone(token),
      authorization,
      updateAuthToken: false,
      useGlobal401ResponseHandler: false,
    }),
  )
}
