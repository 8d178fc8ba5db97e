import {AccessToken, GraphRequest, GraphRequestManager, LoginManager} from 'react-native-fbsdk-next'

import {buildConfig} from '../buildConfig/buildConfig'
import type {Facebook} from './identityProviders.types'

export const facebook: Facebook = {
  async logIn(readPermissions) {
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
    // The service ends the application when it is used without being set up.
    if (buildConfig.FACEBOOK_APP_ID) LoginManager.logOut()
  },
}
