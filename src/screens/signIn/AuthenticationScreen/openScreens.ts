import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import type {ComponentLayout, ScreenOptions} from '@/navigation/host/host.types'
import {screenHost} from '@/navigation/host/screenHost'

import type {ProviderIdentity} from './ProviderSignIn'

/** The sign-in screen: both its registered name and its component id. */
export const SELF = 'AuthenticationScreen'

const layout = (name: string, more: Partial<ComponentLayout>) => ({
  component: {name, id: name, ...more},
})

export const openPasswordReset = (email: string) =>
  ThrottleNavigation.showModal({
    stack: {
      id: 'PasswordResetStack',
      children: [layout('RequestPasswordResetScreen', {passProps: {email}})],
    },
  })

/** For somebody whom a provider knows, but who has no account yet. */
export function openAccountCompletion(passProps: ProviderIdentity, options: ScreenOptions) {
  const completion = layout('CreateAccountWithOAuthAuthenticationScreen', {passProps, options})
  void ForwardNavigation.push(SELF, completion)
  screenHost.mergeOptions(SELF, {topBar: {backButton: {title: ''}}})
}

interface SignedIn {
  hasVehicles: boolean
  /** The name of the phone's sensor, when the user wants to set it up. */
  setUp: string | null
}

export function openNext({hasVehicles, setUp}: SignedIn) {
  if (setUp !== null) {
    const options = {topBar: {title: {text: setUp}}}
    void ForwardNavigation.push(SELF, layout('BiometricAuthenticationOnboardScreen', {options}))
  } else if (hasVehicles) void screenHost.dismissModal(SELF)
  else void ForwardNavigation.push(SELF, layout('NoVehiclesScreen', {}))
}
