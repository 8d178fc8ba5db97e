import {call, put, select, take} from 'redux-saga/effects'

import {PING} from '../apiHealth/actions'
import type {AuthToken} from '../authorization/actions'
import {mayBeAnsweredLater, reAuthorizeUser, renewAuthorization} from '../authorization/sagas'
import {selectAuthorizationToken} from '../authorization/selectors'
import {type Action, success} from '../requests/actions'
import type {OutcomeOf} from '../requests/outcomes'
import {change} from './actions'
import {onAppStateChange} from './onAppStateChange'

/** Renews the authorization when the user comes back: the account may have changed, and vehicles may have
 * parked. */
export const subscribeToAppStateChange = onAppStateChange('unknown', function* (state, previous) {
  const token: AuthToken | null = yield select(selectAuthorizationToken)
  const hasReturned = previous === 'background' && state === 'active'
  const outcome: OutcomeOf<Action> | null =
    token && hasReturned ? yield call(reAuthorizeUser, token) : null
  yield put(change(state))
  if (!outcome || !mayBeAnsweredLater(outcome)) return
  // The phone's network often comes back later than the user.
  yield take(success(PING))
  yield call(renewAuthorization)
})
