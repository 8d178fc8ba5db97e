import type {AuthToken} from '../authorization/actions'
import {listWithGaps, or, type Read, record, text} from '../readers'
import {createPlainAction} from '../requests/actions'
import {SignedInUserDocument} from '../user/account'
import {VehicleDocument} from '../vehicles/vehicleDocument'
import {biometricDeviceId} from './biometricDeviceId'

/** The service's answer to a sign-in or a registration. */
export const SignInAnswer = record({
  user: or(SignedInUserDocument, SignedInUserDocument({})!),
  /** In the order of the account. Null for one that cannot be read: it must not seem to have left. */
  vehicles: listWithGaps(VehicleDocument),
  token: text<AuthToken>,
})
export type SignInAnswer = Read<typeof SignInAnswer>

export type OAuthProvider = 'facebook' | 'google' | 'apple'

/** The user's identity at a sign-in provider, in the form that the service expects. */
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

/** All ways to sign in share this type: the slices need not know which one was used. */
export const AUTHENTICATE = 'authentication/AUTHENTICATE'

const SIGN_IN_TIMEOUT = 45_000

/** The meta of requests that are sent without a session: a refusal does not mean that one has expired. */
export const withoutSession = () => ({useGlobal401ResponseHandler: false})

const byPassword = ({email, password}: {email: string; password: string}) => ({
  request: {
    url: '/authentications/local-user-login',
    method: 'POST',
    headers: {'token-version': '2.0.0'},
    data: {email, password},
    answer: SignInAnswer,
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
    answer: SignInAnswer,
    timeout: SIGN_IN_TIMEOUT,
  },
})

/** Fails with status 404 when no account belongs to the user. */
export const authenticateViaOAuth = createPlainAction(AUTHENTICATE, byProvider, withoutSession)

/** A sign-in that only tests whether it is possible: its answer changes neither the session nor the store. */
export const TRY_SIGN_IN = 'authentication/TRY_SIGN_IN'
const withoutEffect = () => ({...withoutSession(), updateAuthToken: false})
export const tryPassword = createPlainAction(TRY_SIGN_IN, byPassword, withoutEffect)
export const tryProvider = createPlainAction(TRY_SIGN_IN, byProvider, withoutEffect)

/** The signature of the e-mail address, made with the key that this phone was enrolled with. */
export const authenticateViaBiometrics = createPlainAction(
  AUTHENTICATE,
  ({email, signature}: {email: string; signature: string}) => ({
    request: {
      url: '/authentications/bma-verify-signature',
      method: 'POST',
      data: {deviceId: biometricDeviceId(), email, signature},
      answer: SignInAnswer,
    },
  }),
  withoutSession,
)

/** Asks for a sign-out. May be dispatched while nobody is signed in. */
export const LOGOUT = 'authentication/LOGOUT'
export const logout = createPlainAction(LOGOUT)

/** The session has ended, and every slice with account data resets. The payload is the last token, with which
 * the phone can still be unregistered from push messages. */
export const LOGGED_OUT = 'authentication/LOGGED_OUT'
export const loggedOut = createPlainAction(
  LOGGED_OUT,
  (token: string | null) => token,
  // The sign-in screen signs out whenever it opens, mostly when nobody is signed in.
  token => ({endsSession: token !== null}),
)
