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

/** Whoever follows a link to a vehicle may have to sign in first, or have been given the vehicle a moment ago. Home
 * is shown until the account tells whose it is. */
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
    // What follows the sign-in, such as the offer to do it by fingerprint, comes first.
    yield call(homeAppears)
  }
  const isTold = yield* askForAccount()
  if (!isTold) return
  const roles: VehicleRoles | null = yield select(selectVehicleRoles)
  const isOwned = roles !== null && vehicleId in roles
  if (isOwned) {
    yield takePredicatedChange(getSortedVehicleIdsList, owned => owned.includes(vehicleId))
  }
  // On a bad network that takes a while. A new tree would take away what the user has begun since.
  if (!isAtHome()) return
  yield put(isOwned ? reconstruct(href) : setRemovedVehicleDisplayName(''))
}

/** Answers whether the account has been told. A later request takes the place of this one, and then decides. */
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

/** The other one comes by itself while the first vehicle is awaited. */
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
