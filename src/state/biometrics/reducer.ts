import type {BiometricSensor} from '@/platform/biometrics/biometrics.types'

import {createSlice, type SliceReducer} from '../requests/createSlice'
import {SET_BIOMETRIC_METADATA} from './actions'

interface BiometricsState {
  /** Empty until the sensor has been read, and when it cannot be read. */
  data: Partial<BiometricSensor>
}

export const biometricsReducer: SliceReducer<BiometricsState> = createSlice({
  initialState: {data: {}},
  sets: {[SET_BIOMETRIC_METADATA]: 'data'},
})
