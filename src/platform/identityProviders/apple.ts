import {appleAuth, appleAuthAndroid} from '@invertase/react-native-apple-authentication'

import {isIOS} from '../device/operatingSystem'
import type {Apple, AppleIdentity} from './identityProviders.types'

/** iOS signs in by itself. The answer takes the form of the web sign-in, which Android goes through. */
async function signInOnIOS(): Promise<AppleIdentity> {
  const {identityToken, authorizationCode, fullName} = await appleAuth.performRequest({
    requestedOperation: appleAuth.Operation.LOGIN,
    requestedScopes: [appleAuth.Scope.EMAIL, appleAuth.Scope.FULL_NAME],
  })
  return {
    id_token: identityToken ?? undefined,
    code: authorizationCode ?? undefined,
    user: {
      name: {
        firstName: fullName?.givenName ?? undefined,
        lastName: fullName?.familyName ?? undefined,
      },
    },
  }
}

function signInOnAndroid(options: Parameters<Apple['signIn']>[0]): Promise<AppleIdentity> {
  appleAuthAndroid.configure(options)
  return appleAuthAndroid.signIn()
}

/** iOS reports a cancellation in the code of the failure, Android in its message. */
const isCancellation = (failure: Error) =>
  failure.message === 'E_SIGNIN_CANCELLED_ERROR' ||
  ('code' in failure && failure.code === appleAuth.Error.CANCELED)

export const apple: Apple = {
  async signIn(options) {
    try {
      return await (isIOS() ? signInOnIOS() : signInOnAndroid(options))
    } catch (failure) {
      if (failure instanceof Error && isCancellation(failure)) return null
      throw failure
    }
  },
}
