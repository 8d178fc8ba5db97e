import {buildConfig} from '@/platform/buildConfig/buildConfig'
import {google} from '@/platform/identityProviders/google'
import type {GoogleOptions} from '@/platform/identityProviders/identityProviders.types'

import {requireIdentity} from '../authentication/requireIdentity'
import {createPlainAction} from '../requests/actions'

export const DEFAULT_CONFIGURATION: GoogleOptions = {
  offlineAccess: true,
  webClientId: buildConfig.GOOGLE_WEB_CLIENT_ID,
  iosClientId: buildConfig.GOOGLE_CLIENT_ID,
}

export const SIGN_IN_WITH_GOOGLE = 'googleAuthentication/SIGN_IN_WITH_GOOGLE'
export const signInWithGoogle = createPlainAction(
  SIGN_IN_WITH_GOOGLE,
  (options?: Partial<GoogleOptions>) => ({
    promise: requireIdentity(google.signIn({...DEFAULT_CONFIGURATION, ...options})),
  }),
)
