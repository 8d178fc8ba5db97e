import {isEqual} from 'es-toolkit'
import type {SagaIterator} from 'redux-saga'
import {delay, put, select, takeLatest} from 'redux-saga/effects'

import {isAndroid} from '@/platform/device/operatingSystem'
import {nullIfItFails} from '@/platform/logger/nullIfItFails'
import {messenger} from '@/platform/messenger/messenger'
import type {PushMessage} from '@/platform/push/push.types'

import {LAUNCHED} from '../app/actions'
import {getAuthorizedUserId} from '../authorization/selectors'
import type {RootState} from '../rootReducer'
import {RECONSTRUCTED} from '../router/actions'
import {takeEveryValueChange} from '../valueChanges'
import {
  displayMessenger,
  logout,
  registerIdentifiedUser,
  type SupportedUser,
  updateUser,
} from './actions'

/** In milliseconds. Opened too early, the messenger would be covered by the first screen. */
const TIME_FOR_FIRST_SCREEN = 500

export function* intercomSagas(): SagaIterator<void> {
  yield takeEveryValueChange(selectSupportedUser, isEqual, introduce)
  // On Android, the push message that comes with each is offered instead.
  if (isAndroid()) yield takeLatest(LAUNCHED, nullIfItFails, messenger.hideInAppMessages)
  yield takeLatest(RECONSTRUCTED, openWhenStartedBySupport)
}

const selectSupportedUser = (state: RootState): SupportedUser => {
  const {email, fullName, phoneNumber} = state.user.data ?? {}
  return {userId: getAuthorizedUserId(state), email, fullName, phoneNumber}
}

/** Keeps the messenger's user up to date with the signed-in user. */
function* introduce(user: SupportedUser, previous: SupportedUser = {}): SagaIterator<void> {
  const {userId} = user
  if (userId) {
    if (!previous.userId) yield put(registerIdentifiedUser({userId}))
    yield put(updateUser(user))
  } else if (previous.userId) yield put(logout())
}

let followed: PushMessage | null = null

/** Opens the messenger once, if the user started the application by opening an answer of the support team. */
function* openWhenStartedBySupport(): SagaIterator<void> {
  const message: PushMessage | null = yield select(
    ({firebaseMessaging}: RootState) => firebaseMessaging.initialNotification,
  )
  if (!message?.data?.intercom || message === followed) return
  followed = message
  yield delay(TIME_FOR_FIRST_SCREEN)
  yield put(displayMessenger())
}
