import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import type {ScreenOptions} from '@/navigation/host/host.types'
import {screenHost} from '@/navigation/host/screenHost'
import {screen} from '@/navigation/rootLayout'

import type {ProviderIdentity} from './identify'

/** The registered name and component id of the sign-in screen. */
export const SELF = 'AuthenticationScreen'

/** For a user whom the provider has identified, but who has no account yet. */
export function openAccountCompletion(identity: ProviderIdentity, options: ScreenOptions) {
  const completion = screen('CreateAccountWithOAuthAuthenticationScreen', identity, options)
  void ForwardNavigation.push(SELF, completion)
  screenHost.mergeOptions(SELF, {topBar: {backButton: {title: ''}}})
}

interface SignedIn {
  hasVehicles: boolean
  /** The name of the phone's sensor if the user wants to set it up, else null. */
  setUp: string | null
  /** Closes the sign-in. */
  close: () => void
}

export function openNext({close, hasVehicles, setUp}: SignedIn) {
  if (setUp !== null) {
    const options = {topBar: {title: {text: setUp}}}
    void ForwardNavigation.push(SELF, screen('BiometricAuthenticationOnboardScreen', {}, options))
  } else if (hasVehicles) close()
  else void ForwardNavigation.push(SELF, screen('NoVehiclesScreen'))
}
