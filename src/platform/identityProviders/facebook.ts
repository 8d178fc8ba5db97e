import {AccessToken, GraphRequest, GraphRequestManager, LoginManager} from 'react-native-fbsdk-next'

import {buildConfig} from '../buildConfig/buildConfig'
import type {Facebook} from './identityProviders.types'

// The service ends the application when it is used without being set up.
const isConfigured = Boolean(buildConfig.FACEBOOK_APP_ID)

export const facebook: Facebook = {
  async logIn(readPermissions) {
    if (!isConfigured) throw new Error('This build has no sign-in with Facebook')
    const {isCancelled, grantedPermissions, declinedPermissions} =
      await LoginManager.logInWithPermissions(readPermissions)
    if (isCancelled) return null
    return {
      grantedPermissions: grantedPermissions ?? [],
      declinedPermissions: declinedPermissions ?? [],
    }
  },
  readAccessToken: () => AccessToken.getCurrentAccessToken(),
  request: path =>
    new Promise((resolve, reject) => {
      const request = new GraphRequest(path, {}, (failure, result) =>
        failure ? reject(new Error(String(failure.message ?? failure))) : resolve(result ?? {}),
      )
      new GraphRequestManager().addRequest(request).start()
    }),
  async logOut() {
    if (isConfigured) LoginManager.logOut()
  },
}
