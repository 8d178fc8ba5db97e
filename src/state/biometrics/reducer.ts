import {createSlice} from '../requests/createSlice'
import {type BiometricMetadata, SET_BIOMETRIC_METADATA} from './actions'

export interface BiometricsState {
  data: BiometricMetadata
}

export const biometricsReducer = createSlice<BiometricsState>({
  initialState: {data: {}},
  sets: {[SET_BIOMETRIC_METADATA]: 'data'},
})
