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
import {type Route, routeOf} from '@/state/router/parseRoute'
import {FETCH_ACCOUNT, fetchAccount} from '@/state/user/actions'
import {takePredicatedChange} from '@/state/valueChanges'
import type {VehicleRoles} from '@/state/vehicleRoles/reducer'
import {selectVehicleRoles} from '@/state/vehicleRoles/selectors'
import {getSortedVehicleIdsList} from '@/state/vehicles/selectors'

/** A link can need a session, or name a vehicle that the phone does not know yet: the user may have been given it a
 * moment ago. Home or the sign-in is shown until the link can be followed. */
export function* watchEarlyLinks(): SagaIterator<void> {
  yield takeLatest(ROUTE_NOT_FOUND, function* ({payload: href}: ReturnType<typeof routeNotFound>) {
    const route = routeOf(href!)
    if (route) yield race([call(followWhenPossible, route), take(isOtherLink)])
  })
}

const isOtherLink = ({type, payload}: {type: string; payload?: unknown}) =>
  type === RECONSTRUCT && payload !== DEFAULT_PATH

function* followWhenPossible({path, props: {vehicleId}}: Route): SagaIterator<void> {
  yield take(RECONSTRUCTED)
  const isSignedIn: boolean = yield select(selectIsSignedIn)
  if (!isSignedIn) {
    yield takePredicatedChange(selectAuthorizationToken, token => token !== null)
    // Screens that follow the sign-in, such as the offer to use a fingerprint, come first.
    yield call(homeAppears)
  }
  const mayFollow = vehicleId === undefined || (yield* isOwned(vehicleId))
  // A late answer must not close what the user has opened since.
  if (mayFollow === undefined || !isAtHome()) return
  yield put(mayFollow ? reconstruct(path) : setRemovedVehicleDisplayName(''))
}

/** Whether the account lists the vehicle; undefined if that cannot be found out. */
function* isOwned(vehicleId: string): SagaIterator<boolean | undefined> {
  const isTold = yield* askForAccount()
  if (!isTold) return undefined
  const roles: VehicleRoles | null = yield select(selectVehicleRoles)
  if (roles === null || !(vehicleId in roles)) return false
  yield takePredicatedChange(getSortedVehicleIdsList, owned => owned.includes(vehicleId))
  return true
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
