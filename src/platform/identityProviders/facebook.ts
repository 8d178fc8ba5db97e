import {buildConfig} from '../buildConfig/buildConfig'
import {isIOS} from '../device/operatingSystem'
import type {Facebook} from './identityProviders.types'

const isSetUp = Boolean(buildConfig.FACEBOOK_APP_ID)

/** On Android the package starts to report to the service as soon as it is imported, which ends an
 * application that is not registered there. */
async function loadPackage() {
  if (!isSetUp) throw new Error('This build has no sign-in with Facebook')
  return import('react-native-fbsdk-next')
}

export const facebook: Facebook = {
  isSetUp,
  async readTrackingPermission() {
    if (!isIOS()) return 'granted'
    const {getTrackingPermissionsAsync} = await import('expo-tracking-transparency')
    return (await getTrackingPermissionsAsync()).status
  },
  async requestTrackingPermission() {
    if (!isIOS()) return 'granted'
    const {requestTrackingPermissionsAsync} = await import('expo-tracking-transparency')
    return (await requestTrackingPermissionsAsync()).status
  },
  async logIn(readPermissions) {
    const {LoginManager} = await loadPackage()
    const {isCancelled, grantedPermissions, declinedPermissions} =
      await LoginManager.logInWithPermissions(readPermissions)
    if (isCancelled) return null
    return {
      grantedPermissions: grantedPermissions ?? [],
      declinedPermissions: declinedPermissions ?? [],
    }
  },
  async readAccessToken() {
    const {AccessToken} = await loadPackage()
    return AccessToken.getCurrentAccessToken()
  },
  async request(path) {
    const {GraphRequest, GraphRequestManager} = await loadPackage()
    return new Promise((resolve, reject) => {
      const request = new GraphRequest(path, {}, (failure, result) =>
        failure ? reject(new Error(String(failure.message ?? failure))) : resolve(result ?? {}),
      )
      new GraphRequestManager().addRequest(request).start()
    })
  },
  async logOut() {
    if (isSetUp) (await loadPackage()).LoginManager.logOut()
  },
}
