import type {Apple} from './identityProviders.types'
import {chooseIdentity} from './simulatedIdentity'

export const apple: Apple = {
  async signIn() {
    const identity = await chooseIdentity('apple')
    if (!identity) return null
    const {idToken, authorizationCode, firstName, lastName} = identity
    return {id_token: idToken, code: authorizationCode, user: {name: {firstName, lastName}}}
  },
}
