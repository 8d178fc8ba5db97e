/*
 * Holds a flag that starts false and turns true on `rehydrated`; no case resets it.
 */
import {on} from '../requests/cases'
import {createSlice, type SliceReducer} from '../requests/createSlice'
import {rehydrated} from './actions'

export const persistReducer: SliceReducer<{rehydrated: boolean}> = createSlice({
  initialState: {rehydrated: false},
  cases: [on(rehydrated, () => ({rehydrated: true}))],
})
