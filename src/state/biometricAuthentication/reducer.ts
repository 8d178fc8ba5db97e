import {type StatusAction, success} from '../requests/actions'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {
  CREATE_PUBLIC_KEY,
  type createPublicKey,
  DELETE_PUBLIC_KEY,
  RESET_BMA,
  SET_ALLOW_AUTOMATIC_BIOMETRIC_AUTHENTICATION,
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

type Enrolled = StatusAction<unknown, ReturnType<typeof createPublicKey>['meta']>

export const biometricAuthenticationReducer: SliceReducer<BiometricAuthenticationState> =
  createSlice({
    initialState: notEnrolled,
    requests: [DELETE_PUBLIC_KEY],
    fetches: {[CREATE_PUBLIC_KEY]: (_, {meta}: Enrolled) => meta!.email},
    sets: {[SET_ALLOW_AUTOMATIC_BIOMETRIC_AUTHENTICATION]: 'allowAutomaticBiometricAuthentication'},
    cases: {
      // Keeps the success of this request, which the screen that sent it waits for.
      [success(DELETE_PUBLIC_KEY)]: ({successes}) => ({
        ...notEnrolled,
        successes: successes.slice(-1),
      }),
      [RESET_BMA]: () => notEnrolled,
    },
  })
