import {createAction} from '../requests/actions'

export type BiometryType = 'TouchID' | 'FaceID' | 'Biometrics'

/** What the phone's sensor offers; empty until it has been asked. */
export interface BiometricMetadata {
  available?: boolean
  biometryType?: BiometryType
}

export const SET_BIOMETRIC_METADATA = 'biometric/SET_BIOMETRIC_METADATA'
export const setBiometricMetadata = createAction<BiometricMetadata>(SET_BIOMETRIC_METADATA)
