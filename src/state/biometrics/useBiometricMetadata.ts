import type {BiometryType} from '@/platform/biometrics/biometrics.types'

import type {RootState} from '../rootReducer'
import {useSelector} from '../useSelector'

/** What users call the sensor of their phone. */
const FORMATTED_BIOMETRY_TYPES: Readonly<Record<BiometryType, string>> = {
  TouchID: 'Touch ID',
  FaceID: 'Face ID',
  Biometrics: 'Biometrics',
  Passcode: 'Passcode',
}

/** What the phone reported about its sensor when the application started. */
export const useBiometricMetadata = () => useSelector(({biometrics}: RootState) => biometrics.data)

export const useIsBiometricSensorAvailable = () => Boolean(useBiometricMetadata().available)

/** The name of the sensor; empty on a phone without one. */
export function useBiometryName(): string {
  const {biometryType} = useBiometricMetadata()
  return biometryType ? FORMATTED_BIOMETRY_TYPES[biometryType] : ''
}
