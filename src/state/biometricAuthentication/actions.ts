import {biometricDeviceId} from '../authentication/biometricDeviceId'
import {createPlainAction} from '../requests/actions'
import {changing} from '../requests/change'

const PUBLIC_KEY_URL = '/useraccounts/bma-public-key'

export const CREATE_PUBLIC_KEY = 'biometricAuthentication/CREATE_PUBLIC_KEY'
/** Enrols this phone for an account. */
export const createPublicKey = createPlainAction(
  CREATE_PUBLIC_KEY,
  ({publicKey}: {publicKey: string; email: string}) => ({
    request: {
      url: PUBLIC_KEY_URL,
      method: 'POST',
      data: {deviceId: biometricDeviceId(), 'bma-public-key': toPem(publicKey)},
    },
  }),
  ({email}) => ({email, ...changing([], {records: ['biometric key']})}),
)

const toPem = (publicKey: string) =>
  `-----BEGIN PUBLIC KEY-----\n${publicKey}\n-----END PUBLIC KEY-----`

export const DELETE_PUBLIC_KEY = 'biometricAuthentication/DELETE_PUBLIC_KEY'
export const deletePublicKey = createPlainAction(
  DELETE_PUBLIC_KEY,
  () => ({
    request: {url: PUBLIC_KEY_URL, method: 'DELETE', params: {deviceId: biometricDeviceId()}},
  }),
  () => changing([], {records: ['biometric key']}),
)

export const RESET_BMA = 'biometricAuthentication/RESET_BMA'
/** Removes the enrolment from this phone only. */
export const resetBma = createPlainAction(RESET_BMA)

export const SET_ALLOW_AUTOMATIC_BIOMETRIC_AUTHENTICATION =
  'biometricAuthentication/SET_ALLOW_AUTOMATIC_BIOMETRIC_AUTHENTICATION'
export const setAllowAutomaticBiometricAuthentication = createPlainAction<boolean>(
  SET_ALLOW_AUTOMATIC_BIOMETRIC_AUTHENTICATION,
)
