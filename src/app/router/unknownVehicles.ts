import type {SagaIterator} from 'redux-saga'
import {call, put, race, select, take, takeLatest} from 'redux-saga/effects'

import {hostState} from '@/navigation/host/hostState'
import {focusedScreen} from '@/navigation/host/model'
import {screenHost} from '@/navigation/host/screenHost'
import {DEFAULT_COMPONENT_ID} from '@/navigation/rootLayout'
import {setRemovedVehicleDisplayName} from '@/state/authorization/actions'
import {selectAuthorizationToken, selectIsSignedIn} from '@/state/authorization/selectors'
import {type Action, aborted, error, type StatusAction, success} from '@/state/requests/actions'
import {
  DEFAULT_PATH,
  RECONSTRUCT,
  RECONSTRUCTED,
  ROUTE_NOT_FOUND,
  reconstruct,
  type routeNotFound,
} from '@/state/router/actions'
import {routeOf} from '@/state/router/parseRoute'
import {FETCH_ACCOUNT, fetchAccount} from '@/state/user/actions'
import {takePredicatedChange} from '@/state/valueChanges'
import type {VehicleRoles} from '@/state/vehicleRoles/reducer'
import {selectVehicleRoles} from '@/state/vehicleRoles/selectors'
import {getSortedVehicleIdsList} from '@/state/vehicles/selectors'

/** A link can name a vehicle that the phone does not know yet: the user may have to sign in first, or may have
 * been given it a moment ago. Home is shown until the account lists the user's vehicles. */
export function* watchUnknownVehicles(): SagaIterator<void> {
  yield takeLatest(ROUTE_NOT_FOUND, function* ({payload: href}: ReturnType<typeof routeNotFound>) {
    const vehicleId = routeOf(href!)?.props.vehicleId
    if (vehicleId) yield race([call(followWhenKnown, href!, vehicleId), take(isOtherLink)])
  })
}

const isOtherLink = ({type, payload}: {type: string; payload?: unknown}) =>
  type === RECONSTRUCT && payload !== DEFAULT_PATH

function* followWhenKnown(href: string, vehicleId: string): SagaIterator<void> {
  yield take(RECONSTRUCTED)
  const isSignedIn: boolean = yield select(selectIsSignedIn)
  if (!isSignedIn) {
    yield takePredicatedChange(selectAuthorizationToken, token => token !== null)
    // Screens that follow the sign-in, such as the offer to use a fingerprint, come first.
    yield call(homeAppears)
  }
  const isTold = yield* askForAccount()
  if (!isTold) return
  const roles: VehicleRoles | null = yield select(selectVehicleRoles)
  const isOwned = roles !== null && vehicleId in roles
  if (isOwned) {
    yield takePredicatedChange(getSortedVehicleIdsList, owned => owned.includes(vehicleId))
  }
  // A late answer must not close what the user has opened since.
  if (!isAtHome()) return
  yield put(isOwned ? reconstruct(href) : setRemovedVehicleDisplayName(''))
}

/** Returns whether the account was loaded. A later request replaces this one, and then decides. */
function* askForAccount(): SagaIterator<boolean> {
  let request: Action = fetchAccount()
  yield put(request)
  while (true) {
    const next: StatusAction = yield take([
      FETCH_ACCOUNT,
      ...[success, error, aborted].map(toOutcome => toOutcome(FETCH_ACCOUNT)),
    ])
    if (next.type === FETCH_ACCOUNT) request = next
    else if (next.meta!.action === request) return next.type === success(FETCH_ACCOUNT)
  }
}

/** The second one appears by itself while the first vehicle is awaited. */
const homeScreens: readonly string[] = [DEFAULT_COMPONENT_ID, 'NoVehiclesScreen']

const isAtHome = () => homeScreens.includes(focusedScreen(hostState().tree)?.name ?? '')

const homeAppears = () =>
  new Promise<void>(resolve => {
    const stopListening = screenHost.on('appeared', ({componentId}) => {
      if (componentId !== DEFAULT_COMPONENT_ID) return
      stopListening()
      resolve()
    })
  })
