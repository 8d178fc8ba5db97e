import {decodeToken} from './selectors'

/** The e-mail address in a token, if there is one. The token is not verified: use the address only to show it
 * or to fill in a form. */
export function readEmailClaim(token: string | null | undefined): string | undefined {
  const {email} = decodeToken(token)
  return typeof email === 'string' && email ? email : undefined
}
