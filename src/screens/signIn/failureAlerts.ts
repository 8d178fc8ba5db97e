import {showAlert} from '@/platform/dialogs/dialogs'
import type {RequestErrorPayload} from '@/state/requests/actions'
import {isUnanswered} from '@/state/requests/errorPayload'
import {CANCELLED} from '@/state/requests/promises'

/** A failed connection has a message of its own. */
const showFailure = (error: RequestErrorPayload, title: string, message: string) =>
  showAlert(
    title,
    isUnanswered(error)
      ? 'Quorvel could not be reached. Please check your connection and try again.'
      : message,
  )

/** One message for all refusals, so that nobody can find out which addresses have an account. */
export const showLoginFailure = (error: RequestErrorPayload) =>
  showFailure(error, 'Sign In Unsuccessful', 'Unable to sign in, please try again.')

export function showRegistrationFailure(error: RequestErrorPayload) {
  if (error.response?.status === 409) {
    showAlert(
      'Account already exists',
      'A Quorvel account already exists with this email address, please try again.',
    )
  } else showCompletionFailure(error)
}

export const showCompletionFailure = (error: RequestErrorPayload) =>
  showFailure(
    error,
    'Sorry! Something went wrong.',
    'Your account was not created, please try again.',
  )

export function showProviderFailure(error: RequestErrorPayload) {
  if (error.message === CANCELLED) return
  showFailure(error, 'Sign In Unsuccessful', 'Unable to Sign In, please try again.')
}

export const showPasswordResetFailure = (error: RequestErrorPayload) =>
  showFailure(error, 'Unable to reset password', 'Unable to reset password, please try again.')
