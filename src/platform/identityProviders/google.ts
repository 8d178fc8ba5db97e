import {GoogleSignin} from '@react-native-google-signin/google-signin'

import {isIOS} from '../device/operatingSystem'
import type {Google, GoogleOptions} from './identityProviders.types'

// iOS ends an application that signs in with Google without being registered there.
const isSetUp = ({webClientId, iosClientId}: GoogleOptions) =>
  Boolean(webClientId && (iosClientId || !isIOS()))

export const google: Google = {
  isSetUp,
  async signIn(options) {
    if (!isSetUp(options)) throw new Error('This build has no sign-in with Google')
    GoogleSignin.configure(options)
    return (await GoogleSignin.signIn()).data
  },
  async signOut(options) {
    if (!isSetUp(options)) return
    GoogleSignin.configure(options)
    await GoogleSignin.signOut()
  },
}
