import {useStore} from 'react-redux'

import {biometrics} from '@/platform/biometrics/biometrics'
import {USER_CANCELLATION} from '@/platform/biometrics/biometrics.types'
import {showAlert} from '@/platform/dialogs/dialogs'
import {Logger} from '@/platform/logger/Logger'
import {unlessItFails} from '@/platform/logger/unlessItFails'
import {createPublicKey} from '@/state/biometricAuthentication/actions'
import {useBiometryName} from '@/state/biometrics/useBiometricMetadata'
import {useAsyncActionDispatcher} from '@/state/requests/useAsyncActionDispatcher'
import {useOutcome} from '@/state/requests/useOutcome'
import type {RootState} from '@/state/rootReducer'

interface Enrolment {
  onSuccess?: () => void
  /** The user backed out, or something failed, of which they have been told. */
  onFailure?: () => void
}

/** Lets the signed-in user sign in with the phone's sensor from now on: makes a key pair, and gives the
 * service its public half. */
export function useBiometricEnrolment({onSuccess, onFailure}: Enrolment) {
  const store = useStore<RootState>()
  const name = useBiometryName()
  const [registration, [register]] = useAsyncActionDispatcher(
    'biometricAuthentication',
    createPublicKey,
  )
  useOutcome(registration, {onSuccess, onError: () => void giveUp()})

  /** A key that the service does not know would look like an enrolment. */
  async function giveUp() {
    onFailure?.()
    await unlessItFails(biometrics.deleteKeys)
    showAlert(
      'Uh Oh',
      `Enabling ${name} failed, please try again. If you continue to have this issue please contact support.`,
    )
  }

  async function createKey(email: string) {
    try {
      register({publicKey: await biometrics.createKeys(), email})
    } catch (failure) {
      Logger.error(failure)
      await giveUp()
    }
  }

  async function enrol() {
    const confirmation = await biometrics.confirm('Confirm your biometrics')
    if (!confirmation.success) {
      onFailure?.()
      if (confirmation.error !== USER_CANCELLATION) {
        showAlert('Uh oh', 'We could not confirm your biometrics.')
      }
      return
    }

    const {biometricAuthentication, user} = store.getState()
    const email = user.data?.email
    // The signature that signs the user in later is one of their address.
    if (!email) return giveUp()
    if (!biometricAuthentication.data || biometricAuthentication.data === email) {
      return createKey(email)
    }
    showAlert(
      `Override Previous ${name}`,
      `It appears that someone has activated ${name} for Quorvel on this device.\n\nWould you like to deactivate ${name} for their account and enable it for yours instead?`,
      [
        {text: 'Cancel', style: 'cancel', onPress: onFailure},
        {text: 'Override', onPress: () => void createKey(email)},
      ],
    )
  }

  return {isLoading: registration.isLoading, enrol: () => void enrol().catch(Logger.error)}
}
