import {uniq} from 'es-toolkit'

import {createSlice, type SliceReducer} from '../requests/createSlice'
import {type FeatureKey, SET_HAS_SEEN_FEATURE} from './actions'

interface WhatsNewState {
  seenFeatures: readonly FeatureKey[]
}

export const whatsNewReducer: SliceReducer<WhatsNewState> = createSlice({
  initialState: {seenFeatures: []},
  cases: {
    [SET_HAS_SEEN_FEATURE]: (state, feature: FeatureKey) => ({
      ...state,
      seenFeatures: uniq([...state.seenFeatures, feature]),
    }),
  },
})
