import {
  authenticateWithOptions,
  BiometricStrength,
  createKeys,
  deleteKeys,
  isSensorAvailable,
  signWithOptions,
} from '@sbaiahmed1/react-native-biometrics'

import {isIOS} from '../device/operatingSystem'
import {type Biometrics, type BiometryType, USER_CANCELLATION} from './biometrics.types'
import {withAlgorithm} from './publicKey'

/** Without a text of ours, Android's prompts show the library's own. */
const NO_SUBTITLE = ''

const biometryTypes: readonly string[] = [
  'TouchID',
  'FaceID',
  'Biometrics',
] satisfies BiometryType[]
const isBiometryType = (type: string | undefined): type is BiometryType =>
  type !== undefined && biometryTypes.includes(type)

/** The key is gone, or the phone has discarded it because its fingerprints or faces changed. */
const unusableKeyCodes = new Set([
  'KEY_NOT_FOUND',
  'KEY_ACCESS_FAILED',
  'INVALID_KEY_TYPE',
  'BIOMETRY_CURRENT_SET_CHANGED',
  'SIGNATURE_CREATION_FAILED',
])

const isCancellation = (failure: Error) =>
  'code' in failure && String(failure.code).startsWith('USER_CANCEL')

export const biometrics: Biometrics = {
  async readSensor() {
    const sensor = await isSensorAvailable()
    const {available, biometryType, isDeviceSecure} = sensor
    if (isIOS() && !available && isDeviceSecure) return {available: true, biometryType: 'Passcode'}
    // Android keeps no key behind a weak sensor: the set-up would always fail.
    if (sensor.biometricStrength === BiometricStrength.Weak) return {available: false}
    return isBiometryType(biometryType) ? {available, biometryType} : {available}
  },
  async confirm(promptMessage) {
    try {
      await authenticateWithOptions({
        title: promptMessage,
        subtitle: NO_SUBTITLE,
        allowDeviceCredentials: isIOS(),
      })
      return {success: true}
    } catch (failure) {
      if (!(failure instanceof Error)) throw failure
      return {success: false, error: isCancellation(failure) ? USER_CANCELLATION : failure.message}
    }
  },
  async createKeys() {
    const {publicKey} = await createKeys(undefined, 'rsa2048', undefined, isIOS())
    return withAlgorithm(publicKey)
  },
  async deleteKeys() {
    await deleteKeys()
  },
  async sign(promptMessage, payload) {
    const {signature, error, errorCode} = await signWithOptions({
      data: payload,
      promptTitle: promptMessage,
      promptSubtitle: NO_SUBTITLE,
    })
    if (errorCode && unusableKeyCodes.has(errorCode)) throw new Error(error ?? errorCode)
    return signature ?? null
  },
}
