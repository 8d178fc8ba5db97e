import {createSlice} from '../requests/createSlice'
import {SET_METADATA, type UpdateMetadata} from './actions'

export interface CodePushState {
  /** Null while the application runs as it was installed. */
  updateMetadata: UpdateMetadata | null
}

export const codePushReducer = createSlice<CodePushState>({
  initialState: {updateMetadata: null},
  sets: {[SET_METADATA]: 'updateMetadata'},
})
