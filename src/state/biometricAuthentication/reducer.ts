import {success} from '../requests/actions'
import {on} from '../requests/cases'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {
  createPublicKey,
  deletePublicKey,
  resetBma,
  setAllowAutomaticBiometricAuthentication,
} from './actions'

/** `data` is the e-mail address of the account that this phone is enrolled for. */
interface BiometricAuthenticationState extends RequestState<string> {
  /** Whether the sign-in screen may ask for the fingerprint or the face without a press. */
  allowAutomaticBiometricAuthentication: boolean
}

const notEnrolled: BiometricAuthenticationState = {
  allowAutomaticBiometricAuthentication: true,
  data: null,
  ...noRequests,
}

export const biometricAuthenticationReducer: SliceReducer<BiometricAuthenticationState> =
  createSlice({
    initialState: notEnrolled,
    requests: [createPublicKey, deletePublicKey],
    cases: [
      // Whoever enables it is signed in. A prompt at his next sign-out would sign him in again.
      on(success(createPublicKey), (state, _, {meta: {email}}) => ({
        ...state,
        data: email,
        allowAutomaticBiometricAuthentication: false,
      })),
      on(setAllowAutomaticBiometricAuthentication, (state, isAllowed) => ({
        ...state,
        allowAutomaticBiometricAuthentication: isAllowed,
      })),
      // Keeps the success of this request, which the screen that sent it waits for.
      on(success(deletePublicKey), ({successes}) => ({
        ...notEnrolled,
        successes: successes.slice(-1),
      })),
      on(resetBma, () => notEnrolled),
    ],
  })
