import {call, put, select} from 'redux-saga/effects'

import type {AuthToken} from '../authorization/actions'
import {reAuthorizeUser} from '../authorization/sagas'
import {selectAuthorizationToken} from '../authorization/selectors'
import {change} from './actions'
import {onAppStateChange} from './onAppStateChange'

/** Has the service look at the session again when the user comes back: the account may have changed. */
export const subscribeToAppStateChange = onAppStateChange('unknown', function* (state, previous) {
  const token: AuthToken | null = yield select(selectAuthorizationToken)
  if (token && previous === 'background' && state === 'active') yield call(reAuthorizeUser, token)
  yield put(change(state))
})
