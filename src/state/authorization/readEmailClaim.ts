import {decodeToken} from './selectors'

/** Whom a token is about, if it tells. Nobody has checked the token: the answer is good for showing and
 * for filling in a form. */
export function readEmailClaim(token: string | null | undefined): string | undefined {
  const {email} = decodeToken(token)
  return typeof email === 'string' && email ? email : undefined
}
