import type {Update} from '@/platform/updates/updates.types'

import {createSlice, type SliceReducer} from '../requests/createSlice'
import {SET_METADATA} from './actions'

interface CodePushState {
  /** Null while the code installed from the store runs. */
  updateMetadata: Update | null
}

export const codePushReducer: SliceReducer<CodePushState> = createSlice({
  initialState: {updateMetadata: null},
  sets: {[SET_METADATA]: 'updateMetadata'},
})
