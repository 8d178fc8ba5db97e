import {uniq} from 'es-toolkit'

import {on} from '../requests/cases'
import {createSlice, type SliceReducer} from '../requests/createSlice'
import {type FeatureKey, setHasSeenFeature} from './actions'

interface WhatsNewState {
  seenFeatures: readonly FeatureKey[]
}

export const whatsNewReducer: SliceReducer<WhatsNewState> = createSlice({
  initialState: {seenFeatures: []},
  cases: [
    on(setHasSeenFeature, (state, feature) => ({
      ...state,
      seenFeatures: uniq([...state.seenFeatures, feature]),
    })),
  ],
})
