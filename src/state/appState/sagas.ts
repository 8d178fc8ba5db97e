import {call, put, select, take} from 'redux-saga/effects'

import {PING} from '../apiHealth/actions'
import type {AuthToken} from '../authorization/actions'
import {lookAgain, mayBeAnsweredLater, reAuthorizeUser} from '../authorization/sagas'
import {selectAuthorizationToken} from '../authorization/selectors'
import {type RequestErrorPayload, type StatusAction, success} from '../requests/actions'
import {change} from './actions'
import {onAppStateChange} from './onAppStateChange'

/** Has the service look at the session again when the user comes back: the account may have changed, and vehicles may
 * have parked. */
export const subscribeToAppStateChange = onAppStateChange('unknown', function* (state, previous) {
  const token: AuthToken | null = yield select(selectAuthorizationToken)
  const hasReturned = previous === 'background' && state === 'active'
  const outcome: StatusAction<RequestErrorPayload> | null =
    token && hasReturned ? yield call(reAuthorizeUser, token) : null
  yield put(change(state))
  if (!outcome || !mayBeAnsweredLater(outcome)) return
  // The user is often back before the phone's network is.
  yield take(success(PING))
  yield call(lookAgain)
})
