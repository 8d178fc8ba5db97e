import {createPlainAction} from '../requests/actions'
import type {SignedInUserDocument} from '../user/account'
import type {VehicleDocument} from '../vehicles/vehicleDocument'
import {biometricDeviceId} from './biometricDeviceId'

/** What the service tells somebody who has signed in or registered. */
export interface SignInAnswer {
  user?: SignedInUserDocument
  /** In the order of the account. */
  vehicles?: VehicleDocument[]
}

export type OAuthProvider = 'facebook' | 'google' | 'apple'

/** Who the user is to an outside provider, as the service wants to hear it. */
export interface OAuthUser {
  userType: 'facebookUser' | 'googleUser' | 'appleUser'
  accessToken?: string
  idToken?: string
  authorizationCode?: string
  clientId?: string
  firstName?: string
  lastName?: string
  email?: string
  phoneNumber?: string
}

/** Three ways of signing in share this type: the slices that listen do not care how it was done. */
export const AUTHENTICATE = 'authentication/AUTHENTICATE'

const SIGN_IN_TIMEOUT = 45_000

/** The meta of requests made without a session: none can have expired when one is refused. */
export const withoutSession = () => ({useGlobal401ResponseHandler: false})

const byPassword = ({email, password}: {email: string; password: string}) => ({
  request: {
    url: '/authentications/local-user-login',
    method: 'POST',
    headers: {'token-version': '2.0.0'},
    data: {email, password},
    readsAnswer: true,
    timeout: SIGN_IN_TIMEOUT,
  },
})

export const authenticateViaLocalUserLogin = createPlainAction(
  AUTHENTICATE,
  byPassword,
  withoutSession,
)

const byProvider = (oauthProvider: OAuthProvider, userData: OAuthUser) => ({
  request: {
    url: '/authentications/oauth-user/federated-auth-passed',
    method: 'POST',
    headers: {createUser: 'false'},
    data: {oauthProvider, userData},
    readsAnswer: true,
    timeout: SIGN_IN_TIMEOUT,
  },
})

/** Fails with status 404 when no account belongs to the user. */
export const authenticateViaOAuth = createPlainAction(AUTHENTICATE, byProvider, withoutSession)

/** A sign-in that only shows whether it is possible: its answer changes neither the session nor the store. */
export const TRY_SIGN_IN = 'authentication/TRY_SIGN_IN'
const withoutEffect = () => ({...withoutSession(), updateAuthToken: false})
export const tryPassword = createPlainAction(TRY_SIGN_IN, byPassword, withoutEffect)
export const tryProvider = createPlainAction(TRY_SIGN_IN, byProvider, withoutEffect)

/** The signature is that of the e-mail address, made with the key that this phone was enrolled with. */
export const authenticateViaBiometrics = createPlainAction(
  AUTHENTICATE,
  ({email, signature}: {email: string; signature: string}) => ({
    request: {
      url: '/authentications/bma-verify-signature',
      method: 'POST',
      data: {deviceId: biometricDeviceId(), email, signature},
      readsAnswer: true,
    },
  }),
  withoutSession,
)

/** Asks for a sign-out. It may be sent while nobody is signed in. */
export const LOGOUT = 'authentication/LOGOUT'
export const logout = createPlainAction(LOGOUT)

/** The session has ended: every slice with account data forgets it. The payload is the token that was
 * given up, so that the phone can still be signed off from push messages. */
export const LOGGED_OUT = 'authentication/LOGGED_OUT'
export const loggedOut = createPlainAction<string | null>(LOGGED_OUT)
