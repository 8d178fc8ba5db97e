import {withoutSession} from '../authentication/actions'
import {checkBySignIn} from '../authentication/checkBySignIn'
import {readEmailClaim} from '../authorization/readEmailClaim'
import {createPlainAction, type RequestErrorPayload} from '../requests/actions'
import {changing} from '../requests/change'
import {isWorthRetrying} from '../requests/errorPayload'
import {path} from '../requests/path'

export const REQUEST_PASSWORD_RESET = 'forgotPassword/REQUEST_PASSWORD_RESET'
/** Makes the service mail a link with which the user can set a new password. */
export const requestPasswordReset = createPlainAction(
  REQUEST_PASSWORD_RESET,
  (email: string) => ({
    request: {url: '/useraccounts/resetpassword', method: 'POST', data: {email}},
  }),
  // Only the reader of the mail knows whether it was sent.
  () => ({...changing([], {records: [], whenUnanswered: 'giveUp'}), ...withoutSession()}),
)

export const RESET_PASSWORD = 'forgotPassword/RESET_PASSWORD'
/** Anybody can write a link, so its token is encoded as one segment of the address. A token for which that is
 * impossible is not sent, and the reset fails. */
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

/** Whether a reset failed because of its link: it was used before, is too old or is incomplete. */
export const isLinkRefused = (error: RequestErrorPayload) =>
  error.config === undefined || !isWorthRetrying(error)
