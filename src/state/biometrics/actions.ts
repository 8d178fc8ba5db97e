import type {BiometricSensor} from '@/platform/biometrics/biometrics.types'

import {createAction} from '../requests/actions'

export const SET_BIOMETRIC_METADATA = 'biometric/SET_BIOMETRIC_METADATA'
export const setBiometricMetadata = createAction<BiometricSensor>(SET_BIOMETRIC_METADATA)
