import {createHmac, timingSafeEqual} from 'node:crypto'

type Claims = Record<string, unknown>

const encode = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url')

/** JSON Web Tokens, signed with a key that one run of the service keeps to itself or is given. */
export function createTokens(key: string) {
  const sign = (content: string) => createHmac('sha256', key).update(content).digest()

  return {
    issue(claims: Claims) {
      const content = `${encode({alg: 'HS256', typ: 'JWT'})}.${encode(claims)}`
      return `${content}.${sign(content).toString('base64url')}`
    },
    /** The claims, or null when this service did not issue the token. */
    read(token: string): Claims | null {
      const [header, payload, signature, ...rest] = token.split('.')
      if (!header || !payload || !signature || rest.length > 0) return null
      const expected = sign(`${header}.${payload}`)
      const given = Buffer.from(signature, 'base64url')
      if (given.length !== expected.length || !timingSafeEqual(given, expected)) return null
      const claims: unknown = JSON.parse(Buffer.from(payload, 'base64url').toString())
      return typeof claims === 'object' && claims !== null ? {...claims} : null
    },
  }
}

export type Tokens = ReturnType<typeof createTokens>
