import type {Facebook} from './identityProviders.types'
import {chooseIdentity, type SimulatedIdentity} from './simulatedIdentity'

let signedIn: SimulatedIdentity | null = null

export const facebook: Facebook = {
  isSetUp: true,
  readTrackingPermission: async () => 'granted',
  requestTrackingPermission: async () => 'granted',
  async logIn(readPermissions) {
    signedIn = await chooseIdentity('facebook')
    return signedIn && {grantedPermissions: readPermissions, declinedPermissions: []}
  },
  readAccessToken: async () => signedIn && {accessToken: signedIn.accessToken ?? ''},
  async request() {
    if (!signedIn) throw new Error('Nobody is signed in with Facebook')
    const {email, firstName, lastName} = signedIn
    return {email, first_name: firstName, last_name: lastName}
  },
  async logOut() {
    signedIn = null
  },
}
