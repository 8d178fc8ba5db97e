import {omitBy} from 'es-toolkit'

import {deviceInformation} from '@/platform/device/deviceInformation'
import {isIOS} from '@/platform/device/operatingSystem'
import {signInWithApple} from '@/state/appleAuthentication/actions'
import type {OAuthProvider, OAuthUser} from '@/state/authentication/actions'
import {readEmailClaim} from '@/state/authorization/readEmailClaim'
import {getFacebookAccessToken, signInWithFacebook} from '@/state/facebookAuthentication/actions'
import {performGraphRequest} from '@/state/facebookGraph/actions'
import {signInWithGoogle} from '@/state/googleAuthentication/actions'
import type {RequestErrorPayload} from '@/state/requests/actions'
import type {Unsuccessful} from '@/state/requests/outcomes'
import {CANCELLED} from '@/state/requests/promises'
import type {Request} from '@/state/requests/useRequest'
import type {RootState} from '@/state/rootReducer'
import {selectAddresses} from '@/state/runtimeConfig/selectors'

import {mayFacebookTrack} from './mayFacebookTrack'

/** The user's identity at a sign-in provider. */
export interface ProviderIdentity {
  oauthProvider: OAuthProvider
  userData: OAuthUser
}

type Identification = {user: OAuthUser} | {error: RequestErrorPayload}

type Identify = (request: Request, getState: () => RootState) => Promise<Identification>

const givenUp = {error: {message: CANCELLED}}

const toFailure = (outcome: Unsuccessful) =>
  outcome.kind === 'error' ? {error: outcome.error} : givenUp

/** Signs in at a provider and reads the user's identity. */
export const identify: Record<OAuthProvider, Identify> = {
  async apple(request, getState) {
    const {APPLE_SIGNIN_REDIRECT_URI} = selectAddresses(getState())
    const login = await request(signInWithApple(APPLE_SIGNIN_REDIRECT_URI))
    if (login.kind !== 'success') return toFailure(login)
    const {identityToken, authorizationCode, fullName} = getState().appleAuthentication.data ?? {}
    // Apple sends little, and the name only once: absent values must not overwrite known ones.
    const told = omitBy(
      {
        idToken: identityToken,
        authorizationCode,
        firstName: fullName?.givenName,
        lastName: fullName?.familyName,
        email: readEmailClaim(identityToken),
      },
      value => !value,
    )
    const clientId = deviceInformation.applicationIdentifier
    return {user: {...told, userType: 'appleUser', clientId}}
  },

  async google(request, getState) {
    const login = await request(signInWithGoogle())
    if (login.kind !== 'success') return toFailure(login)
    await untilDialogIsGone()
    const {idToken, user} = getState().googleAuthentication.data ?? {}
    return {
      user: {
        userType: 'googleUser',
        idToken: idToken ?? undefined,
        firstName: user?.givenName ?? undefined,
        lastName: user?.familyName ?? undefined,
        email: user?.email,
      },
    }
  },

  /** After a sign-in with Facebook, the token and the profile have to be requested separately. */
  async facebook(request, getState) {
    if (!(await mayFacebookTrack())) return givenUp
    const login = await request(signInWithFacebook())
    if (login.kind !== 'success') return toFailure(login)
    await untilDialogIsGone()
    const token = await request(getFacebookAccessToken())
    if (token.kind !== 'success') return toFailure(token)
    const profile = await request(performGraphRequest('/me?fields=email,first_name,last_name'))
    if (profile.kind !== 'success') return toFailure(profile)
    const {facebookAuthentication, facebookGraph} = getState()
    return {
      user: {
        userType: 'facebookUser',
        accessToken: facebookAuthentication.data?.accessToken,
        firstName: facebookGraph.data?.first_name,
        lastName: facebookGraph.data?.last_name,
        email: facebookGraph.data?.email,
      },
    }
  },
}

/** iOS shows nothing over a provider's window that is still sliding out. */
const untilDialogIsGone = () => new Promise<void>(resolve => setTimeout(resolve, isIOS() ? 300 : 0))
