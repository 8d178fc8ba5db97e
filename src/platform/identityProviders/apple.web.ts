import type {Apple} from './identityProviders.types'
import {chooseIdentity} from './simulatedIdentity'

export const apple: Apple = {
  async signIn() {
    const identity = await chooseIdentity('apple')
    if (!identity) return null
    const {token, firstName, lastName} = identity
    return {id_token: token, code: token, user: {name: {firstName, lastName}}}
  },
}
