/*
 * Takes the phone's push token from reading or refresh through storing and registering to its
 * deletion after a sign-out. The steps are joined by actions: persist puts the token into the
 * store, and register makes another saga send what the store then holds. The isSpent flag, set by
 * a sign-out, holds back registrations and the reading of a new token until givenUp clears it.
 */
import {eventChannel, type SagaIterator} from 'redux-saga'
import {call, fork, put, select, take, takeLatest} from 'redux-saga/effects'

import {deviceInformation} from '@/platform/device/deviceInformation'
import {Logger} from '@/platform/logger/Logger'
import {nullIfItFails} from '@/platform/logger/nullIfItFails'
import {push} from '@/platform/push/push'

import {PING} from '../apiHealth/actions'
import {LOGGED_OUT, type loggedOut} from '../authentication/actions'
import {selectIsSignedIn} from '../authorization/selectors'
import {REQUEST_PERMISSION, type requestPermissionSuccess} from '../firebaseMessaging/actions'
import {REHYDRATED} from '../persistence/actions'
import {success} from '../requests/actions'
import {performUntilAnswered} from '../requests/perform'
import type {RootState} from '../rootReducer'
import {takeLatestValueChange} from '../valueChanges'
import {
  deactivateToken,
  GIVEN_UP,
  givenUp,
  persist,
  REGISTER,
  register,
  upsertToken,
} from './actions'
import {selectIsPhoneOfUser, selectIsSpent} from './selectors'

const selectPushToken = ({pushNotificationToken}: RootState) => pushNotificationToken.data

/** Registers the phone for the signed-in user's notifications, and stops them after a sign-out. */
export function* pushNotificationTokenSagas(): SagaIterator<void> {
  yield takeLatest(success(REQUEST_PERMISSION), readTokenIfAllowed)
  yield takeLatest(REHYDRATED, listen)
  // A newer REGISTER cancels a registration that is still under way, so a replaced token is not
  // tried any further.
  yield takeLatest(REGISTER, registerIfSignedIn)
  yield takeLatest(LOGGED_OUT, endDelivery)
  yield takeLatestValueChange(selectIsSpent, function* (isSpent): SagaIterator<void> {
    if (isSpent) yield call(giveUpToken)
  })
  // An earlier registration may have failed.
  yield takeLatestValueChange(selectIsSignedIn, function* (isSignedIn): SagaIterator<void> {
    if (isSignedIn) yield put(register())
  })
}

function* readTokenIfAllowed({payload: permission}: ReturnType<typeof requestPermissionSuccess>) {
  if (permission !== 'authorized') return
  const isSpent: boolean = yield select(selectIsSpent)
  // A token read now could be the one that giveUpToken is about to delete, and givenUp would then
  // empty the store again.
  if (isSpent) yield take(GIVEN_UP)
  try {
    const token: string = yield call(push.readToken)
    yield call(keepAndRegister, token)
  } catch (failure) {
    if (!isOffline(failure)) Logger.error(failure)
  }
}

/** Firebase puts a code of its own in front of what the phone says, iPhones and Android phones in this order. */
const isOffline = (failure: unknown) =>
  failure instanceof Error &&
  /the internet connection appears to be offline|SERVICE_NOT_AVAILABLE/i.test(failure.message)

function* listen(): SagaIterator<void> {
  yield takeLatest(eventChannel(push.onTokenRefresh), keepAndRegister)
}

function* keepAndRegister(token: string): SagaIterator<void> {
  // The order matters: registerIfSignedIn takes the token from the store, so it has to be there
  // before REGISTER arrives.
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
  const isPhoneOfUser: boolean = yield select(selectIsPhoneOfUser)
  // Nothing is lost by returning: a new token and a sign-in each put REGISTER again.
  if (!token || !isPhoneOfUser) return
  const phone = describePhone(token)
  // Until this succeeds, the user gets no notifications.
  yield call(performUntilAnswered, () => [upsertToken(phone)])
}

function* endDelivery({payload: authorization}: ReturnType<typeof loggedOut>): SagaIterator<void> {
  // Forked, so that the deactivation does not wait until the shown messages are cleared.
  yield fork(nullIfItFails, push.clearShown)
  // The sign-out leaves the token in the store and only marks it as spent, so it can still be read
  // here.
  const token: string | null = yield select(selectPushToken)
  // A sign-out with null, which has no session token to send, ends here.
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

/** Deletes the phone's token, because the service may never learn of the sign-out, and nothing is stored with
 * which it could be informed later. */
function* giveUpToken(): SagaIterator<void> {
  while (true) {
    try {
      yield call(push.deleteToken)
      break
    } catch (failure) {
      if (!isOffline(failure)) Logger.error(failure)
    }
    // After a failure of any kind the next try waits for a successful ping, which keeps the loop
    // from spinning while the phone is offline.
    yield take(success(PING))
  }
  // Reached only after a deletion that succeeded. It resets the state, and lets a waiting
  // readTokenIfAllowed go on.
  yield put(givenUp())
}
