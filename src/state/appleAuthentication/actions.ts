import {buildConfig} from '@/platform/buildConfig/buildConfig'
import {apple} from '@/platform/identityProviders/apple'

import {requireIdentity} from '../authentication/requireIdentity'
import {createPlainAction} from '../requests/actions'

export const SIGN_IN_WITH_APPLE = 'appleAuthentication/SIGN_IN_WITH_APPLE'
export const signInWithApple = createPlainAction(SIGN_IN_WITH_APPLE, (redirectUri: string) => ({
  promise: requireIdentity(
    apple.signIn({clientId: buildConfig.APPLE_SIGNIN_SERVICE_ID, redirectUri}),
  ),
}))
