import {SignInAnswer} from '../authentication/actions'
import {createPlainAction} from '../requests/actions'

/** A JSON Web Token as the service issued it. Only its claims are read, never its expiry. */
export type AuthToken = string

export const SET_TOKEN = 'authorization/SET_TOKEN'
export const setToken = createPlainAction<AuthToken>(SET_TOKEN)

export const USER_AUTHORIZATION = 'authorization/USER_AUTHORIZATION'
/** Renews the authorization: the answer holds the account's vehicles and a new token. */
export const userAuthorization = createPlainAction(
  USER_AUTHORIZATION,
  (token: AuthToken) => ({
    request: {
      url: '/authentications/user-authorization',
      method: 'GET',
      headers: {authorization: token},
      timeout: 45_000,
      answer: SignInAnswer,
    },
  }),
  () => ({useGlobal401ResponseHandler: true}),
)

export const SET_REMOVED_VEHICLE_DISPLAY_NAME = 'authorization/SET_REMOVED_VEHICLE_DISPLAY_NAME'
/** Reports that the selected vehicle has left the account; an empty text when its name is not known. */
export const setRemovedVehicleDisplayName = createPlainAction<string | null>(
  SET_REMOVED_VEHICLE_DISPLAY_NAME,
)
