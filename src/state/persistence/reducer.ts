import {createSlice, type SliceReducer} from '../requests/createSlice'
import {REHYDRATED} from './actions'

export const persistReducer: SliceReducer<{rehydrated: boolean}> = createSlice({
  initialState: {rehydrated: false},
  cases: {[REHYDRATED]: () => ({rehydrated: true})},
})
