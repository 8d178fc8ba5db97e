import type {Account, Identity, IdentityKind} from '../types'
import type {Data, User} from './data'
import {conflict} from './ServiceError'

type NewUser = {
  _id: string
  kind: IdentityKind
  identity: Identity
  passwordHash?: string
  account?: Partial<Account>
}

const sameEmail = (one: string, other: string) => one.toLowerCase() === other.trim().toLowerCase()

export const findUserByEmail = (data: Data, email: string) =>
  [...data.users.values()].find(user => !user.isDeleted && sameEmail(user.email, email))

const identityOf = ({email, account}: User): Identity =>
  account.localUser ?? account.googleUser ?? account.facebookUser ?? account.appleUser ?? {email}

export const fullNameOf = (user: User) => {
  const {name, firstName, lastName} = identityOf(user)
  return name ?? [firstName, lastName].filter(Boolean).join(' ')
}

export function createUser(
  data: Data,
  {_id, kind, identity, passwordHash, account}: NewUser,
): User {
  if (findUserByEmail(data, identity.email)) throw conflict('This e-mail address has an account')
  const user: User = {
    _id,
    email: identity.email,
    ...(passwordHash && {passwordHash}),
    account: {[kind]: identity, vehicles: [], ...account},
    deviceKeys: new Map(),
    phones: new Map(),
    review: 'ineligible',
    session: {firstValidToken: 0, generation: 0, renewSoon: false},
    isDeleted: false,
  }
  data.users.set(_id, user)
  return user
}
