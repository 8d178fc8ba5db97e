import {GoogleSignin} from '@react-native-google-signin/google-signin'

import {isIOS} from '../device/operatingSystem'
import type {Google, GoogleOptions} from './identityProviders.types'

// iOS ends an application that signs in with Google without being registered there.
const isConfigured = ({webClientId, iosClientId}: GoogleOptions) =>
  Boolean(webClientId && (iosClientId || !isIOS()))

export const google: Google = {
  async signIn(options) {
    if (!isConfigured(options)) throw new Error('This build has no sign-in with Google')
    GoogleSignin.configure(options)
    return (await GoogleSignin.signIn()).data
  },
  async signOut(options) {
    if (!isConfigured(options)) return
    GoogleSignin.configure(options)
    await GoogleSignin.signOut()
  },
}
