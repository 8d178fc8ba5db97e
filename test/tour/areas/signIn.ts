import type {Stops} from '../Stop'

// Only its middle is read here: it says kim@quorvel.example.
const token = 'e30.eyJlbWFpbCI6ICJraW1AcXVvcnZlbC5leGFtcGxlIn0.'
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
  ResetPasswordScreen: {as: 'nobody', isModal: true, inputs: () => ({token})},
} satisfies Partial<Stops>
