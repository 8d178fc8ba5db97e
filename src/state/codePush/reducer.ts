import type {Update} from '@/platform/updates/updates.types'

import {sets} from '../requests/cases'
import {createSlice, type SliceReducer} from '../requests/createSlice'
import {setMetadata} from './actions'

interface CodePushState {
  /** Null while the code installed from the store runs. */
  updateMetadata: Update | null
}

export const codePushReducer: SliceReducer<CodePushState> = createSlice({
  initialState: {updateMetadata: null},
  cases: [sets(setMetadata, 'updateMetadata')],
})
