import type {SagaIterator} from 'redux-saga'
import {put, select} from 'redux-saga/effects'

import {selectIsSignedIn} from '@/state/authorization/selectors'
import {type route, routeFound, routeNotFound} from '@/state/router/actions'
import {parseRoute, type Route} from '@/state/router/parseRoute'
import {getSortedVehicleIdsList} from '@/state/vehicles/selectors'

import {routeTable} from './routeTable'

/** Finds out what an href opens for this user. */
export function* matchRoute({payload: href}: ReturnType<typeof route>): SagaIterator<void> {
  const found = parseRoute(href!)
  const isAllowed = found !== undefined && (yield* mayOpen(found))
  yield put(isAllowed ? routeFound(found) : routeNotFound(href!))
}

/** A link may name a vehicle only if it belongs to the user, and nothing of an account is shown without a session. */
function* mayOpen({pattern, props: {vehicleId}}: Route): SagaIterator<boolean> {
  const isSignedIn: boolean = yield select(selectIsSignedIn)
  if (!isSignedIn && routeTable[pattern].needsSession) return false
  if (vehicleId === undefined) return true
  const owned: readonly string[] = yield select(getSortedVehicleIdsList)
  return owned.includes(vehicleId)
}
