import {useStore} from 'react-redux'

import {useIsStillShown} from '@/navigation/host/hostedInstance'
import {biometrics} from '@/platform/biometrics/biometrics'
import {USER_CANCELLATION} from '@/platform/biometrics/biometrics.types'
import {showAlert} from '@/platform/dialogs/dialogs'
import {Logger} from '@/platform/logger/Logger'
import {nullIfItFails} from '@/platform/logger/nullIfItFails'
import {createPublicKey, resetBma} from '@/state/biometricAuthentication/actions'
import {useBiometryName} from '@/state/biometrics/useBiometricMetadata'
import {useRequest} from '@/state/requests/useRequest'
import type {RootState} from '@/state/rootReducer'

interface Enrolment {
  onSuccess?: () => void
  /** Called when the user has cancelled, or after an alert about a failure. */
  onFailure?: () => void
}

/** Enrols the phone for sign-ins with its sensor: creates a key pair and sends the public key to the service. */
export function useBiometricEnrolment({onSuccess, onFailure}: Enrolment) {
  const store = useStore<RootState>()
  const name = useBiometryName()
  const {run, isSending} = useRequest()
  const isStillShown = useIsStillShown()

  /** A key that the service does not know would look like an enrolment, so it is deleted. An earlier key was
   * already replaced. */
  async function forgetKey() {
    onFailure?.()
    await nullIfItFails(biometrics.deleteKeys)
    store.dispatch(resetBma())
  }
  async function giveUp() {
    await forgetKey()
    showAlert(
      'Uh Oh',
      `Enabling ${name} failed, please try again. If you continue to have this issue please contact support.`,
    )
  }

  const createKey = (email: string) =>
    run(async request => {
      try {
        const publicKey = await biometrics.createKeys()
        const {kind} = await request(createPublicKey({publicKey, email}))
        if (kind === 'error') await giveUp()
        else if (kind === 'expired') await forgetKey()
        else if (kind === 'success' && isStillShown()) onSuccess?.()
      } catch (failure) {
        Logger.error(failure)
        await giveUp()
      }
    })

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
    // The sign-in needs a signature of the address.
    if (!email) return giveUp()
    if (!biometricAuthentication.data || biometricAuthentication.data === email) {
      return createKey(email)
    }
    showAlert(
      `Override Previous ${name}`,
      `It appears that someone has activated ${name} for Quorvel on this device.\n\nWould you like to deactivate ${name} for their account and enable it for yours instead?`,
      [
        {text: 'Cancel', style: 'cancel', onPress: onFailure},
        {text: 'Override', onPress: () => createKey(email)},
      ],
    )
  }

  return {isLoading: isSending, enrol: () => void enrol().catch(Logger.error)}
}
