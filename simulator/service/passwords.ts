import {randomBytes, scryptSync, timingSafeEqual} from 'node:crypto'

/** A lighter cost than for real accounts: the seed hashes several at every start. */
const COST = {N: 1024}

export function hashPassword(password: string) {
  const salt = randomBytes(16)
  return `${salt.toString('hex')}.${scryptSync(password, salt, 32, COST).toString('hex')}`
}

export function isPassword(password: string, hash: string) {
  const [salt = '', expected = ''] = hash.split('.').map(part => Buffer.from(part, 'hex'))
  return timingSafeEqual(scryptSync(password, salt, 32, COST), Buffer.from(expected))
}
