import {createPublicKey, verify} from 'node:crypto'
import {mixed, object, string} from 'yup'

import type {User} from '../service/data'
import {read} from '../service/input'
import {isPassword} from '../service/passwords'
import {Reply} from '../service/router'
import type {Family, Service} from '../service/Service'
import {badRequest, notFound, ServiceError} from '../service/ServiceError'
import {issueToken} from '../service/sessions'
import {createUser, findUserByEmail, fullNameOf} from '../service/users'
import {listedVehicles} from '../service/vehicleView'
import type {IdentityKind, SignIn} from '../types'

const credentialsSchema = object({
  email: string().required(),
  password: string().required(),
}).required()

const providerSchema = object({
  oauthProvider: mixed<'facebook' | 'google' | 'apple'>()
    .oneOf(['facebook', 'google', 'apple'])
    .required(),
  userData: object({
    accessToken: string().nullable(),
    idToken: string().nullable(),
    firstName: string().nullable(),
    lastName: string().nullable(),
    email: string().nullable(),
    phoneNumber: string().nullable(),
  }).required(),
}).required()

const signatureSchema = object({
  deviceId: string().required(),
  email: string().required(),
  signature: string().required(),
}).required()

const newKeySchema = object({
  deviceId: string().required(),
  'bma-public-key': string().required(),
}).required()

export function describeSignIn(service: Service, user: User): SignIn {
  const {vehicles: _roles, ...account} = user.account
  return {
    user: {
      ...account,
      email: user.email,
      fullName: fullNameOf(user),
      hasLocalUser: account.localUser !== undefined,
    },
    vehicles: listedVehicles(service, user),
  }
}

const signedInReply = (service: Service, user: User) =>
  new Reply(describeSignIn(service, user), 200, {authorization: issueToken(service, user)})

/** The phone sends the key on one line, which the key reader itself does not take. */
function readPublicKey(pem: string) {
  const content = pem.replace(/-----[A-Z ]+-----/g, '').replace(/\s/g, '')
  try {
    return createPublicKey({key: Buffer.from(content, 'base64'), format: 'der', type: 'spki'})
  } catch {
    throw badRequest('This is no public key')
  }
}

const IDENTITY_KINDS = {
  google: 'googleUser',
  facebook: 'facebookUser',
  apple: 'appleUser',
} as const satisfies Record<string, IdentityKind>

/** Signing in and out of the service, and the ways back in without a password. */
export const session: Family = ({open, signedIn}, service) => {
  open('POST /authentications/local-user-login', ({body}) => {
    const {email, password} = read(credentialsSchema, body)
    const user = findUserByEmail(service.data, email)
    if (!user?.passwordHash || !isPassword(password, user.passwordHash)) {
      throw new ServiceError(401, {message: 'Wrong e-mail address or password'})
    }
    return signedInReply(service, user)
  })

  open('POST /authentications/oauth-user/federated-auth-passed', ({body, headers}) => {
    const {oauthProvider, userData} = read(providerSchema, body)
    const claims = service.tokens.read(userData.idToken ?? userData.accessToken ?? '')
    if (claims?.provider !== oauthProvider) {
      throw new ServiceError(401, {message: 'The sign-in provider does not know this user'})
    }
    // Facebook users may keep their address to themselves, and type one in instead.
    const email = typeof claims.email === 'string' ? claims.email : userData.email
    const kind = IDENTITY_KINDS[oauthProvider]
    const known = [...service.data.users.values()].find(
      user => !user.isDeleted && user.account[kind]?.email === email,
    )
    if (known) return signedInReply(service, known)
    if (headers.createuser !== 'true') throw notFound('No account belongs to this user')
    if (!email) throw badRequest('An e-mail address is needed')
    const {firstName, lastName, phoneNumber} = userData
    const user = createUser(service.data, {
      _id: service.createId(),
      kind,
      identity: {email, ...(firstName && {firstName}), ...(lastName && {lastName})},
      account: {locale: 'en-US', ...(phoneNumber && {phoneNumber})},
    })
    return signedInReply(service, user)
  })

  open('POST /authentications/bma-verify-signature', ({body}) => {
    const {deviceId, email, signature} = read(signatureSchema, body)
    const user = findUserByEmail(service.data, email)
    const key = user?.deviceKeys.get(deviceId)
    const isSigned =
      key !== undefined &&
      verify('sha256', Buffer.from(email), readPublicKey(key), Buffer.from(signature, 'base64'))
    if (!user || !isSigned) throw new ServiceError(401, {message: 'The signature does not match'})
    return signedInReply(service, user)
  })

  signedIn(
    'GET /authentications/user-authorization',
    ({user}) =>
      new Reply({vehicles: listedVehicles(service, user)}, 200, {
        authorization: issueToken(service, user),
      }),
  )

  signedIn('POST /useraccounts/bma-public-key', ({user, body}) => {
    const {deviceId, 'bma-public-key': key} = read(newKeySchema, body)
    readPublicKey(key)
    user.deviceKeys.set(deviceId, key)
  })

  signedIn('DELETE /useraccounts/bma-public-key', ({user, query}) => {
    user.deviceKeys.delete(query.text('deviceId') ?? '')
  })
}
