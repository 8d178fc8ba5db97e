import type {Stops} from '../Stop'

const fingerprint = {topBar: {title: {text: 'Fingerprint'}}}

export const signIn = {
  AuthenticationScreen: {as: 'nobody'},
  // The user sets it up, puts it off or logs out.
  BiometricAuthenticationOnboardScreen: {options: fingerprint, closedBy: null},
  BiometricAuthenticationScreen: {options: fingerprint},
  CreateAccountWithOAuthAuthenticationScreen: {
    as: 'nobody',
    inputs: () => ({
      oauthProvider: 'google',
      userData: {userType: 'googleUser', firstName: 'Kim', email: 'kim@quorvel.example'},
    }),
  },
  RequestPasswordResetConfirmationScreen: {as: 'nobody', isModal: true},
  RequestPasswordResetScreen: {
    as: 'nobody',
    isModal: true,
    inputs: () => ({email: 'kim@quorvel.example'}),
  },
  ResetPasswordConfirmationScreen: {as: 'nobody', isModal: true},
  ResetPasswordScreen: {as: 'nobody', isModal: true, inputs: () => ({token: 'a token'})},
} satisfies Partial<Stops>
