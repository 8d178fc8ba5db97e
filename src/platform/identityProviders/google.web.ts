import type {Google} from './identityProviders.types'
import {chooseIdentity} from './simulatedIdentity'

export const google: Google = {
  async signIn() {
    const identity = await chooseIdentity('google')
    if (!identity) return null
    const {token, email, firstName, lastName} = identity
    return {idToken: token, user: {email, givenName: firstName, familyName: lastName}}
  },
  signOut: async () => {},
}
