import {jwtDecode} from 'jwt-decode'
import {createSelector} from 'reselect'

import type {RootState} from '../rootReducer'
import {getVehiclePrimaryUserId} from '../vehicles/selectors'
import type {AuthToken} from './actions'

interface TokenClaims {
  userId?: string
  /** Changes when the data of the account changes. */
  checksum?: string
  /** In tokens that sign-in providers and mailed links bring along. */
  email?: unknown
}

const noClaims: TokenClaims = {}

/** The claims of a token; none when it is absent or not a JSON Web Token. */
export function decodeToken(token: AuthToken | null | undefined): TokenClaims {
  if (!token) return noClaims
  try {
    return jwtDecode<TokenClaims>(token) ?? noClaims
  } catch {
    return noClaims
  }
}

export const selectAuthorizationToken = (state: RootState) => state.authorization.data

export const selectIsSignedIn = (state: RootState) => selectAuthorizationToken(state) !== null

/** Whether somebody is signed in and the authorization is not being renewed at the moment. */
export const selectIsSessionSettled = (state: RootState) =>
  selectIsSignedIn(state) && !state.authorization.isAuthorizing

export const getDecodedToken = createSelector([selectAuthorizationToken], decodeToken)

export const getAuthorizedUserId = (state: RootState) => getDecodedToken(state).userId

/** Whether the signed-in user owns the vehicle: only then can they share or delete it. */
export const getIsAuthorizedUserVehiclePrimaryUser = (
  state: RootState,
  vehicle: {vehicleId: string | null | undefined},
) => getAuthorizedUserId(state) === getVehiclePrimaryUserId(state, vehicle)
