import {buffers, type Channel, type SagaIterator} from 'redux-saga'
import {actionChannel, call, flush, fork, put, race, take} from 'redux-saga/effects'

import {leaveScreensInTheEnd, leaveScreensOfEndedSession} from '@/navigation/commands/leaveScreens'
import {hostState} from '@/navigation/host/hostState'
import {focusedScreen} from '@/navigation/host/model'
import {screenHost} from '@/navigation/host/screenHost'
import {showAlert} from '@/platform/dialogs/dialogs'
import {logout} from '@/state/authentication/actions'
import {setRemovedVehicleDisplayName} from '@/state/authorization/actions'
import {setAllowAutomaticBiometricAuthentication} from '@/state/biometricAuthentication/actions'
import type {Action, RequestErrorPayload, RequestMeta} from '@/state/requests/actions'
import {isChange} from '@/state/requests/change'
import {hasSessionExpired, untilSignOut, watchForSignOut} from '@/state/requests/session'
import type {RootState} from '@/state/rootReducer'
import {DEFAULT_PATH, reconstruct} from '@/state/router/actions'
import {setSelectedVehicleId} from '@/state/selectedVehicleId/actions'
import {takePredicatedChange} from '@/state/valueChanges'

interface Refusal {
  type: string
  payload?: RequestErrorPayload
  meta?: RequestMeta & {action: Action}
}

/** Tells the user that his session has expired, or that the vehicle he looks at has left the account, and leads him on.
 * Nothing of this outlives the session. */
export function* lostAccessSagas(): SagaIterator<void> {
  while (true) yield call(untilSignOut, followSession)
}

function* followSession(): SagaIterator<void> {
  // The session may expire while the user reads about his vehicle.
  const refusals: Channel<Refusal> = yield actionChannel(isForExpiredSession, buffers.sliding(1))
  let isExpiryRead = false
  while (true) {
    const {refusal, removed}: {refusal?: Refusal; removed?: string} = yield race({
      refusal: take(refusals),
      removed: takePredicatedChange(selectRemovedVehicleName, name => name !== null),
    })
    if (removed !== undefined) {
      yield put(setRemovedVehicleDisplayName(null))
      yield call(tell, 'Oops', explainRemoval(removed))
      yield fork(showAnotherVehicle)
    } else if (!isExpiryRead || isPartOfSave(refusal!)) {
      yield call(tell, 'Oops!', 'It looks like your session has expired.')
      isExpiryRead = true
      yield flush(refusals)
      yield fork(leadToSignIn)
    }
  }
}

const isForExpiredSession = ({payload, meta}: Refusal) => hasSessionExpired(payload, meta)

/** Below a form that the user has kept open, screens go on fetching. */
const isPartOfSave = ({meta}: Refusal) => {
  const {action, isPartOfSave: isNeeded} = meta!
  return isChange(action) ? !action.meta.isUnasked : isNeeded
}

const selectRemovedVehicleName = ({authorization}: RootState) =>
  authorization.removedVehicleDisplayName

const explainRemoval = (name: string) =>
  name
    ? `The vehicle, ${name}, you had selected is no longer available.`
    : 'The vehicle you had selected is no longer available.'

/** Resolves when the user has read it. */
async function tell(title: string, message: string) {
  const hasSignedOut = watchForSignOut()
  const isStillWanted = () => !hasSignedOut()
  if (!focusedScreen(hostState().tree)) await screenAppears()
  await new Promise<void>(resolve =>
    showAlert(title, message, [{text: 'OK', onPress: resolve}], {isUninvited: true, isStillWanted}),
  )
}

const screenAppears = () =>
  new Promise<void>(resolve => {
    const stopListening = screenHost.on('appeared', () => {
      stopListening()
      resolve()
    })
  })

function* showAnotherVehicle(): SagaIterator<void> {
  yield call(leaveScreensInTheEnd)
  yield put(setSelectedVehicleId(null))
  yield put(reconstruct(DEFAULT_PATH))
}

function* leadToSignIn(): SagaIterator<void> {
  yield call(leaveScreensOfEndedSession)
  yield put(setAllowAutomaticBiometricAuthentication(true))
  yield put(reconstruct(DEFAULT_PATH))
  yield put(logout())
}
