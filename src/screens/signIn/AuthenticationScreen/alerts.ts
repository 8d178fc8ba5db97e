import {showAlert} from '@/platform/dialogs/dialogs'
import type {ErrorEntry} from '@/state/requests/createSlice'
import {CANCELLED} from '@/state/requests/promises'

/** The same for every reason: the application does not tell who has an account. */
export const alertLoginFailure = () =>
  showAlert('Sign In Unsuccessful', 'Unable to sign in, please try again.')

export function alertRegistrationFailure({response}: ErrorEntry) {
  if (response?.status === 409) {
    showAlert(
      'Account already exists',
      'A Quorvel account already exists with this email address, please try again.',
    )
  } else {
    showAlert('Sorry! Something went wrong.', 'Your account was not created, please try again.')
  }
}

export function alertProviderFailure({message}: ErrorEntry) {
  if (message === CANCELLED) return
  showAlert('Sign In Unsuccessful', 'Unable to Sign In, please try again.')
}
