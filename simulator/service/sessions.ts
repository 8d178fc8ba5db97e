import {createHash} from 'node:crypto'

import type {User} from './data'
import type {Incoming} from './router'
import type {Service} from './Service'
import {ServiceError} from './ServiceError'

/** Changes with the account and the roles, and so tells the application to fetch them. */
const checksum = (user: User) =>
  createHash('sha256')
    .update(JSON.stringify([user.session.generation, user.account]))
    .digest('hex')
    .slice(0, 16)

/**
 * Numbers the tokens, so that no two have the same text. It begins at the time of the start: a
 * browser may still hold a token of an earlier run.
 */
let issued = Date.now()

export function issueToken({tokens, clock}: Service, user: User) {
  issued += 1
  user.session.renewSoon = false
  return tokens.issue({
    userId: user._id,
    checksum: checksum(user),
    iat: Math.floor(clock.now() / 1000),
    number: issued,
  })
}

export function expireTokens(user: User) {
  user.session.firstValidToken = issued + 1
}

export function userOfToken({tokens, data}: Service, token: string | undefined): User | null {
  const claims = token ? tokens.read(token) : null
  if (typeof claims?.userId !== 'string' || typeof claims.number !== 'number') return null
  const user = data.users.get(claims.userId)
  return user && claims.number >= user.session.firstValidToken ? user : null
}

export function requireUser(service: Service, {headers}: Incoming): User {
  const user = userOfToken(service, headers.authorization)
  if (!user) throw new ServiceError(401, {message: 'The session has expired'})
  return user
}
