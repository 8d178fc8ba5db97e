import {withoutSession} from '../authentication/actions'
import {checkBySignIn} from '../authentication/checkBySignIn'
import {readEmailClaim} from '../authorization/readEmailClaim'
import {createPlainAction, type RequestErrorPayload} from '../requests/actions'
import {changing} from '../requests/change'
import {mayPass} from '../requests/errorPayload'
import {path} from '../requests/path'

export const REQUEST_PASSWORD_RESET = 'forgotPassword/REQUEST_PASSWORD_RESET'
/** Has the service mail a link with which the password can be set anew. */
export const requestPasswordReset = createPlainAction(
  REQUEST_PASSWORD_RESET,
  (email: string) => ({
    request: {url: '/useraccounts/resetpassword', method: 'POST', data: {email}},
  }),
  // Whether a mail was sent, only its reader knows.
  () => ({...changing([], {records: [], whenUnanswered: 'giveUp'}), ...withoutSession()}),
)

export const RESET_PASSWORD = 'forgotPassword/RESET_PASSWORD'
/** Takes the token from a mailed link, which anybody may have written: it stays one segment of the
 * address. For a token that cannot be one nothing is sent, and the reset fails. */
export const resetPassword = createPlainAction(
  RESET_PASSWORD,
  ({token, password}: {token: string; password: string}) =>
    ['', '.', '..'].includes(token)
      ? {promise: Promise.reject(new Error('The link to reset the password has no valid token'))}
      : {
          request: {
            url: path`/useraccounts/resetpassword/${token}`,
            method: 'POST',
            data: {password},
          },
        },
  ({token, password}) => ({
    ...changing([], {
      records: [],
      whenUnanswered: checkBySignIn(password, () => readEmailClaim(token)),
    }),
    ...withoutSession(),
  }),
)

/** Whether a reset has failed for its link, which was used before, is too old or not whole. */
export const isLinkRefused = (error: RequestErrorPayload) =>
  error.config === undefined || !mayPass(error)
