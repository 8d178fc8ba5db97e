import type {SagaIterator} from 'redux-saga'
import {call, put, select} from 'redux-saga/effects'

import {keepOverlay} from '@/navigation/commands/keepOverlay'
import {screen} from '@/navigation/rootLayout'
import {appState} from '@/platform/appState/appState'
import {userPause} from '@/platform/presses/userPause'
import {selectIsSignedIn} from '@/state/authorization/selectors'
import {clearMakerOAuthRequest} from '@/state/makerOAuthRequest/actions'
import type {RootState} from '@/state/rootReducer'
import {takeLatestValueChange} from '@/state/valueChanges'

/** Asks the user whether integrations may access the data of a device, until he has answered. */
export function* makerOAuthRequestSagas(): SagaIterator<void> {
  yield takeLatestValueChange(selectDevice, function* (imei): SagaIterator<void> {
    if (imei === undefined) return
    const isUserThere = appState.current() === 'active'
    // Opened over a field, it would take what is being typed.
    if (isUserThere) yield call(userPause)
    const isSignedIn: boolean = yield select(selectIsSignedIn)
    if (isSignedIn && isUserThere) {
      yield call(keepOverlay, screen('MakerOAuthRequestOverlay'))
    } else yield put(clearMakerOAuthRequest())
  })
}

const selectDevice = ({makerOAuthRequest}: RootState) => makerOAuthRequest.data?.imei
