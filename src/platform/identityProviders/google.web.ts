import type {Google} from './identityProviders.types'
import {chooseIdentity} from './simulatedIdentity'

export const google: Google = {
  isSetUp: () => true,
  async signIn() {
    const identity = await chooseIdentity('google')
    if (!identity) return null
    const {idToken = null, email, firstName, lastName} = identity
    return {idToken, user: {email, givenName: firstName, familyName: lastName}}
  },
  signOut: async () => {},
}
