import {GoogleSignin} from '@react-native-google-signin/google-signin'

import type {Google} from './identityProviders.types'

export const google: Google = {
  async signIn(options) {
    GoogleSignin.configure(options)
    return (await GoogleSignin.signIn()).data
  },
  async signOut(options) {
    // Without it the service cannot be configured, and nobody has signed in.
    if (!options.webClientId) return
    GoogleSignin.configure(options)
    await GoogleSignin.signOut()
  },
}
