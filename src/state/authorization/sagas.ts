import {all, call, put, select, take, takeLatest} from 'redux-saga/effects'

import {PING} from '../apiHealth/actions'
import {RETURNED} from '../realtime/actions'
import {
  type Action,
  abortPendingRequests,
  type RequestErrorPayload,
  type RequestMeta,
  success,
} from '../requests/actions'
import {isWorthRetrying} from '../requests/errorPayload'
import type {OutcomeOf} from '../requests/outcomes'
import {perform} from '../requests/perform'
import {readToken} from '../requests/session'
import {RECONSTRUCTED} from '../router/actions'
import {selectRememberedVehicleId} from '../selectedVehicleId/selectors'
import {fetchAccount} from '../user/actions'
import {takeEveryValueChange} from '../valueChanges'
import {getSortedVehicleIdsList, getVehicleByVehicleId} from '../vehicles/selectors'
import type {Vehicle} from '../vehicles/vehicle'
import {type AuthToken, setRemovedVehicleDisplayName, setToken, userAuthorization} from './actions'
import {decodeToken, selectAuthorizationToken} from './selectors'

export function* authorizationSagas() {
  yield all([
    takeLatest(isAnswerWithToken, setAndEmitTokenChange),
    takeEveryValueChange(selectAuthorizationToken, abortPendingRequestsIfAuthorizationIsMissing),
    takeLatest([RECONSTRUCTED, RETURNED], renewAuthorization),
  ])
}

/** The answer to a request, or the failure that holds it. */
interface Answer {
  type: string
  payload?: RequestErrorPayload
  meta?: RequestMeta & {action: Action}
}

const isAnswerWithToken = ({payload}: Answer) => Boolean(payload && readToken(payload))

function* setAndEmitTokenChange(answer: Answer) {
  const token = readToken(answer.payload!)!
  const previous: AuthToken | null = yield select(selectAuthorizationToken)
  if (token === previous || answer.meta?.updateAuthToken === false) return

  yield put(setToken(token))
  const {checksum} = decodeToken(token)
  if (!checksum || checksum !== decodeToken(previous).checksum) yield put(fetchAccount())
}

function* abortPendingRequestsIfAuthorizationIsMissing(
  token: AuthToken | null,
  previous: AuthToken | null | undefined,
) {
  if (previous && !token) yield put(abortPendingRequests())
}

/** Renews the authorization, which also brings everything up to date: the answer lists the vehicles, a changed
 * account is fetched after it, and screens fetch their data as soon as the session is settled. */
export function* renewAuthorization() {
  while (true) {
    const token: AuthToken | null = yield select(selectAuthorizationToken)
    if (!token) return
    const outcome: OutcomeOf<Action> = yield call(reAuthorizeUser, token)
    if (!mayBeAnsweredLater(outcome)) return
    yield take(success(PING))
  }
}

export const mayBeAnsweredLater = (outcome: OutcomeOf<Action>) =>
  outcome.kind === 'error' && isWorthRetrying(outcome.error)

/** Renews the authorization, and reports when the selected vehicle no longer belongs to the user. */
export function* reAuthorizeUser(token: AuthToken): Generator<unknown, OutcomeOf<Action>> {
  const vehicleId: string | null = yield select(selectRememberedVehicleId)
  const selected: Vehicle | undefined = yield select(getVehicleByVehicleId, {vehicleId})
  const outcome = yield* perform(userAuthorization(token))
  if (outcome.kind !== 'success') return outcome

  const remaining: readonly string[] = yield select(getSortedVehicleIdsList)
  if (selected && remaining.length > 0 && !remaining.includes(selected.id)) {
    yield put(setRemovedVehicleDisplayName(selected.displayName ?? ''))
  }
  return outcome
}
