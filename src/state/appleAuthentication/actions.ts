import {buildConfig} from '@/platform/buildConfig/buildConfig'
import {apple} from '@/platform/identityProviders/apple'

import {requireIdentity} from '../authentication/requireIdentity'
import {createPlainAction} from '../requests/actions'
import {selectAddresses} from '../runtimeConfig/selectors'
import {getStore} from '../store'

export const SIGN_IN_WITH_APPLE = 'appleAuthentication/SIGN_IN_WITH_APPLE'
export const signInWithApple = createPlainAction(SIGN_IN_WITH_APPLE, () => ({
  promise: requireIdentity(
    apple.signIn({
      clientId: buildConfig.APPLE_SIGNIN_SERVICE_ID,
      redirectUri: selectAddresses(getStore().getState()).APPLE_SIGNIN_REDIRECT_URI,
    }),
  ),
}))
