import {facebook} from '@/platform/identityProviders/facebook'

import {requireIdentity} from '../authentication/requireIdentity'
import {createPlainAction} from '../requests/actions'

export const SIGN_IN_WITH_FACEBOOK = 'facebookAuthentication/SIGN_IN_WITH_FACEBOOK'
export const signInWithFacebook = createPlainAction(
  SIGN_IN_WITH_FACEBOOK,
  (permissions: string[] = ['public_profile', 'email']) => ({
    promise: requireIdentity(facebook.logIn(permissions)),
  }),
)

export const GET_ACCESS_FACEBOOK_TOKEN = 'facebookAuthentication/GET_ACCESS_FACEBOOK_TOKEN'
/** Needed after a sign-in, whose result does not hold the token. */
export const getFacebookAccessToken = createPlainAction(GET_ACCESS_FACEBOOK_TOKEN, () => ({
  promise: readAccessToken(),
}))

async function readAccessToken() {
  const token = await facebook.readAccessToken()
  // Otherwise the slice would keep the token of an earlier user.
  if (!token) throw new Error('Facebook gave no access token')
  return token
}
