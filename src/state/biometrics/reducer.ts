import type {BiometricSensor} from '@/platform/biometrics/biometrics.types'

import {sets} from '../requests/cases'
import {createSlice, type SliceReducer} from '../requests/createSlice'
import {setBiometricMetadata} from './actions'

interface BiometricsState {
  /** Empty until the sensor has been read, and when it cannot be read. */
  data: Partial<BiometricSensor>
}

export const biometricsReducer: SliceReducer<BiometricsState> = createSlice({
  initialState: {data: {}},
  cases: [sets(setBiometricMetadata, 'data')],
})
